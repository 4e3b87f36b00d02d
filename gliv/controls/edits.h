#pragma once

#include "gliv/core/decorations.h"
#include "gliv/core/object_window.h"
#include "winlib/controls/edit.h"

// A line of text in a sunken frame that the object tree draws. Once clean-up has begun nothing is reported or
// raised.
class TEditImpl : public TEdit, public TObjWindowBase
{
public:
    TEditImpl(TObjWindow* parent, int id, const TRect& rect, const string& text, uint textLimit,
              TModule* module);
    ~TEditImpl() override;

    void SetupWindow() override;
    void CleanupWindow() override;
    void Paint(TDC& dc, bool erase, TRect& rect) override;
    bool Find(TEventInfo& e) override;
    void EnableWork(bool on) override;
    void Help(const TPoint&) const override {}
    void Show(TDC&) const override {}

    string GetString() const;
    virtual void OnChangeString(const string& /*text*/, bool /*final*/) {}

protected:
    void EvChange();
    void EvKillFocus(HWND gaining);
    void EvMouseMove(uint keys, TPoint& p);
    bool IsCleaningUp() const { return cleaningUp_; }

private:
    TReliefDecoration* frameRelief_; // the parent's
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
    void SetString(const string& text, TEvent event);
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

    bool CanSet() const override;
    void Set(double value) override;
    double Get() const override { return value_; }
    double Min() const override { return minimum_; }
    double Max() const override { return maximum_; }
    bool IsCorrect(double value) const override;
    virtual void SetFactorOrder(int order); // shows value · 10^order
    virtual string GetValueString(double value, int precision);

    void SetPosition(double value, TEvent event); // not clamped
    void RfSetPosition(const TEvInfoBase* info);
    void SetRange(double low, double high, TEvent event);
    void RfSetRange(const TEvInfoBase* info); // two doubles: low, high

protected:
    void ShowValue();
    double minimum_;
    double maximum_;
    int factorOrder_ = 0;
    double factor_ = 1;
    int precision_; // decimals: its lowest three bits
    double value_;
};
