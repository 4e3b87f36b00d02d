#include "quarion/content_context.h"

TContentContext& ContentContext()
{
    static TContentContext context;
    return context;
}
