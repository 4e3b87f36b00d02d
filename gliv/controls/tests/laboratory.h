#pragma once

#include "gliv/controls/button_sets.h"
#include "gliv/controls/buttons.h"
#include "gliv/controls/edits.h"
#include "gliv/controls/output_box.h"
#include "gliv/core/tests/test_simulation.h"

template <class T>
string Shown(const T& value)
{
    if constexpr (std::is_same_v<T, bool>)
        return value ? "yes" : "no";
    else if constexpr (std::is_same_v<T, string>)
        return value;
    else
        return Format("%g", static_cast<double>(value));
}

// A simulation with one window control of each kind. The log holds reports ("230 = yes") and events ("230 set
// yes"), in their order.
struct TLaboratory : TSimulationTest {
    struct TListener : TEmptyObj {
        TListener(TLaboratory& test) : TEmptyObj(test.host, TPoint()), test_(test) {}
        template <class T>
        void RfNote(const TEvInfoBase* info)
        {
            Note(info, " " + Shown(EvValue<T>(info)));
        }
        void RfNoteBare(const TEvInfoBase* info) { Note(info, ""); }
        void Note(const TEvInfoBase* info, const string& value)
        {
            const char* const event = info->event == evDefault            ? "default"
                                      : info->event == evChoice           ? "choice"
                                      : info->event == evSet              ? "set"
                                      : info->event == (evSet | evChoice) ? "choice+set"
                                                                          : "?";
            test_.log.push_back(Format("%d %s%s", info->sender->GetId(), event, value.c_str()));
            if (test_.whenTold)
                test_.whenTold();
        }
        TLaboratory& test_;
    };

    struct TClock : TOutputBox {
        using TOutputBox::TOutputBox;
        string GetOutputText() const override { return "{S}t{N} = 1.25 s"; }
    };

    TLaboratory()
    {
        host->Attr.W = 400;
        auto* listener = new TListener(*this);
        for (const int id : {200, 210})
            Bind(listener, id, evDefault, &TListener::RfNoteBare);
        for (const int id : {220, 230})
            Bind(listener, id, evDefault, &TListener::RfNote<bool>);
        for (const int id : {240, 250})
            Bind(listener, id, evDefault, &TListener::RfNote<int>);
        Bind(listener, 260, evDefault, &TListener::RfNote<string>);
        Bind(listener, 270, evDefault, &TListener::RfNote<double>);
    }

    // All pixels of a window, to see that nothing stays behind.
    std::vector<TColor> Picture(TWindow& window)
    {
        desk.Pump();
        std::vector<TColor> pixels;
        for (int y = 0; y < window.Attr.H; ++y)
            for (int x = 0; x < window.Attr.W; ++x)
                pixels.push_back(desk.Pixel(window, x, y));
        return pixels;
    }

    std::function<void()> whenTold;
    TRunButton* run = new TRunButton(host, 200, {10, 10, 80, 34}, true);
    TCommandButton* horn = new TCommandButton(host, 210, {90, 10, 180, 34}, 210, 211, false, nullptr);
    TActionButton* launch = new TActionButton(host, 220, {190, 10, 280, 34}, 220, 221, false, nullptr);
    TObjCheckBox* air = new TObjCheckBox(host, 230, {10, 40, 180, 80}, 231, false);
    TRadioBtnSet* body = new TRadioBtnSet(host, 240, {10, 65, 180, 100}, 4, 1, 2);
    TToolBtnSet* tools = new TToolBtnSet(host, 250, {190, 65, 290, 100}, 3, 0, 3);
    TObjEdit* title = new TObjEdit(host, 260, {10, 140, 130, 160}, "Fall", 20);
    TFloatingEdit* height = new TFloatingEdit(host, 270, {140, 140, 200, 160}, 12.5, 0, 100, 2);
    TClock* clock = new TClock(host, 280, {210, 140, 290, 160});
};
