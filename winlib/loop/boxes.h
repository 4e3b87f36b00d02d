#pragma once

#include "winlib/host/host.h"
#include "winlib/values/text.h"

#include <exception>

class TDialog;

// Questions to the user. When a test desk stands there, it answers them; MessageBox, TDialog::Execute and
// ChooseFile ask here first.
class TAnswerDesk
{
public:
    virtual ~TAnswerDesk() = default;
    virtual int AnswerMessageBox(const string& text, const string& caption, uint flags) = 0;
    // Called inside the modal loop, once the dialog is set up and shown. It may close the dialog; when it
    // does not, the dialog closes itself with IDCANCEL.
    virtual void WorkModalDialog(TDialog& dialog) = 0;
    virtual string AnswerFile(const TFileQuestion& question) = 0;
    // Sounds, help and other programs are only noted there: "sound PATH", "help FILE COMMAND DATA", "open
    // FILE", "run COMMAND".
    virtual void NoteRequest(const string& line) = 0;
};

TAnswerDesk* AnswerDesk(); // null outside tests
void SetAnswerDesk(TAnswerDesk* desk);

// To be called by every message box: an exception that ends the message being handled then shows no second
// one.
void NoteBoxShown();
bool WasBoxShown();

// What the loop does with an exception when no application object does it.
void ReportException(std::exception_ptr exception);
