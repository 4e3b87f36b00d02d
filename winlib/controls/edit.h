#pragma once

#include "winlib/controls/control.h"

#include <optional>

// A box for one line of text; without WS_BORDER it has no margins. EN_CHANGE comes also when code sets the
// text. Colours and brush come from the parent's WM_CTLCOLOR at every paint.
class TEdit : public TControl
{
public:
    // `textLimit` is the number of characters that can be typed + 1; 0 and 1: no limit.
    TEdit(TWindow* parent, int id, const char* text, int x, int y, int w, int h, uint textLimit = 0,
          TModule* module = nullptr);
    TEdit(TWindow* dialog, int id, uint textLimit = 0, TModule* module = nullptr);
    ~TEdit() override;

    const char* GetClassName() override { return "EDIT"; }
    LRESULT DefWindowProc(const TMsg& msg) override;

    void SelectText(int from, int to); // characters; to −1: the end
    void GetSelectedText(int& from, int& to) const;

protected:
    void PaintControl(TDC& dc) override;
    void FocusMoved() override;
    virtual bool TakesText(const string& /*text*/) const { return true; } // typed or pasted

private:
    struct TSelection {
        int anchor = 0; // characters
        int caret = 0;
        int From() const { return anchor < caret ? anchor : caret; }
        int To() const { return anchor < caret ? caret : anchor; }
        bool IsEmpty() const { return anchor == caret; }
    };

    int Length() const;
    int XOf(int character) const; // from the start of the text
    int CharacterAt(int clientX) const;
    string Part(int from, int to) const;
    int WordEdge(int from, int step) const;
    bool CanType() const;

    void MoveCaret(int character, bool extend);
    void Replace(string text); // the selection; as much as the limit allows
    void Erase(int to);        // the selection, else from the caret to there
    void Copy() const;
    void ShowCaret();
    bool HandleKey(uint key);
    bool HandleControlKey(uint key);
    void TextChanged();
    TBrush AskGround(TDC& dc);
    void PaintGaps();

    int limit_ = 0; // characters; 0: none
    TSelection selection_;
    int scroll_ = 0; // pixels
    bool caretOn_ = false;
    bool selecting_ = false;                // with the mouse
    std::optional<TSelection> afterChange_; // for the text that is being set
};
