#pragma once

#include "gliv/controls/object_control.h"
#include "gliv/core/decorations.h"
#include "winlib/controls/edit.h"

// A line of text in a sunken frame that the parent window draws around it: 19 pixels high with the frame.
// Once clean-up has begun nothing is reported or raised.
class TEditImpl : public TEdit, public TObjControl
{
public:
    // The limit counts characters; 0: none.
    TEditImpl(TObjWindow* parent, int id, const TRect& rect, const string& text, uint textLimit,
              TModule* module);
    ~TEditImpl() override;

    void SetupWindow() override;
    void CleanupWindow() override;
    bool Find(TEventInfo& e) override;
    void OnAppearance() override;
    void OnDisappearance() override;

    string GetString() const { return GetCaption(); }
    virtual void OnChangeString(const string& /*text*/, bool /*final*/) {} // final: the focus has left
    void EndTyping();                                                      // the text is final

protected:
    void EvChange();
    void EvKillFocus(HWND gaining);

private:
    class TFrameRelief;
    THoldingPtr<TFrameRelief> frameRelief_; // in the parent window
    bool cleaningUp_ = false;
};

// A string property. Typing raises evChoice, leaving the box evSet.
class TObjEdit : public TEditImpl, public TStringPropertyBase
{
public:
    TObjEdit(TObjWindow* parent, int id, const TRect& rect, const string& text, uint textLimit,
             TModule* module = nullptr);
    void Set(const string& value) override;
    string Get() const override { return GetString(); }
    bool IsCorrect(const string&) const override { return true; }
    void SetString(string text, TEvent event);
    void RfSetString(const TEvInfoBase* info);
    void OnChangeString(const string& text, bool final) override;
};

// A real number with a range, a number of decimals and a display factor; a floating property. What is typed
// counts when the focus leaves.
class TFloatingEdit : public TEditImpl, public TFloatingPropertyBase
{
public:
    TFloatingEdit(TObjWindow* parent, int id, const TRect& rect, double value, double min, double max,
                  int precision, TModule* module = nullptr);
    void SetupWindow() override;
    void OnChangeString(const string& text, bool final) override;

    bool CanSet() const override { return CanBeWorked(); }
    void Set(double value) override;
    double Get() const override { return value_; }
    double Min() const override { return minimum_; }
    double Max() const override { return maximum_; }
    virtual void SetFactorOrder(int order); // shows value · 10^order
    virtual string GetValueString(double value, int precision);

    void SetPosition(double value, TEvent event); // not clamped
    void RfSetPosition(const TEvInfoBase* info);
    void SetRange(double low, double high, TEvent event);
    void RfSetRange(const TEvInfoBase* info); // a TSetRangeStruct

protected:
    string GetShownValue() { return GetValueString(value_ * factor_, precision_); }
    double Limited(double value) const;
    double minimum_;
    double maximum_;
    double factor_ = 1;
    int precision_; // decimals: its lowest three bits
    double value_;
};
