// A plug-in that lacks two of its three entry points.
extern "C" __attribute__((visibility("default"))) int GetSimulationsNum()
{
    return 1;
}
