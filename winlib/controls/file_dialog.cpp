#include "winlib/controls/file_dialog.h"

#include "winlib/loop/application.h"
#include "winlib/loop/boxes.h"
#include "winlib/loop/host_events.h"
#include "winlib/window/window_data.h"

#include <optional>

string ChooseFile(TWindow* owner, const TFileQuestion& question)
{
    if (TAnswerDesk* desk = AnswerDesk())
        return desk->AnswerFile(question);

    // The answer may come after the program has given up waiting.
    const auto answer = std::make_shared<std::optional<string>>();
    ExpectHostEvent(THostEvent::TKind::FileChosen, [answer](const THostEvent& e) { *answer = e.text; });
    TWindow* native = NativeOf(owner);
    Host().AskForFile(native ? native->WindowData().native : 0, question);
    TLoop& loop = TLoop::Instance();
    while (!*answer && !loop.Quits())
        loop.Step();
    return answer->value_or("");
}
