#pragma once

#include "gliv_mt/resources.h"
#include "gliv_mt/sketch/figure_text.h"
#include "gliv_mt/sketch/sketch_context.h"
#include "gliv_mt/sketch/sketch_pnc.h"
#include "gliv_mt/tests/trial_resources.h"
#include "plugins/testing/simulation_desk.h"

#include <gtest/gtest.h>

#include <fstream>
#include <sstream>

// The trial plug-in, worked with the mouse at points of the plane. The upper sketch has 15 pixels to the
// unit.
struct TDrawingBoard : testing::Test {
    using TStyle = TGeGeomFigureStyle;
    using TLines = std::vector<string>;

    explicit TDrawingBoard(int index = 0) : kit("geometry.sim", index) {}

    TLines boxes;
    TSimulationDesk kit;
    TTestDesk& desk = kit.Desk();
    TGeSketchContext& upper = SketchIn(ID_UPPER_WINDOW);
    TGeSketchContext& lower = SketchIn(ID_LOWER_WINDOW);

    TGeSketchContext& SketchIn(int windowId) { return kit.Find<TGeSketchContext>(windowId); }
    static TPoint PixelOf(const TGeSketchContext& sketch, const TDAPoint& p)
    {
        return sketch.GetAbsRefPoint() + sketch.GetPoint(p);
    }

    // A hand is not exact: `miss` pixels beside the point.
    void MoveTo(TGeSketchContext& sketch, const TDAPoint& p, const TPoint& miss = {})
    {
        desk.MoveOnScreen(sketch.GetObjWindow()->ClientToScreen(PixelOf(sketch, p) + miss));
        kit.Step();
    }
    void ClickAt(TGeSketchContext& sketch, const TDAPoint& p, const TPoint& miss = {})
    {
        MoveTo(sketch, p, miss);
        kit.Click(sketch.GetObjWindow()->GetId(), PixelOf(sketch, p) + miss);
        kit.Step();
    }
    void MoveTo(const TDAPoint& p, const TPoint& miss = {}) { MoveTo(upper, p, miss); }
    void Click(std::initializer_list<TDAPoint> points, const TPoint& miss = {})
    {
        for (const TDAPoint& p : points)
            ClickAt(upper, p, miss);
    }
    void Press(std::initializer_list<int> buttons)
    {
        for (const int id : buttons)
            kit.Press(id);
        kit.Step();
    }
    void TypeInto(int boxId, const string& text)
    {
        kit.Press(boxId);
        desk.Key(VK_END);
        for (int i = 0; i < 12; ++i)
            desk.Key(VK_BACK);
        desk.Type(text);
    }
    // For the next boxes, whose texts are kept. Any further one is cancelled.
    void Answer(std::initializer_list<int> answers)
    {
        for (const int answer : answers)
            desk.WorkDialog([this, answer](TDialog& box) {
                boxes.emplace_back();
                for (const TWindow* control : box.WindowChildren())
                    if (control->IsWindowVisible())
                        boxes.back() += control->GetCaption();
                desk.Show(box, Format("box_%zu", boxes.back().size()));
                kit.Step(); // the clock goes on meanwhile
                box.SendMessage(WM_COMMAND, answer);
            });
    }
    bool HasAsked(const string& words) const
    {
        return !boxes.empty() && boxes.back().find(words) != string::npos;
    }
    void Add(std::initializer_list<const char*> lines)
    {
        for (const char* line : lines)
            kit.Set("figure", line);
    }

    // Their lines, with numbers of three decimals at most.
    static TLines FiguresOf(const TGeSketchContext& sketch)
    {
        TLines lines;
        for (int i = 0; i < sketch.GetNumFigures(); ++i) {
            std::istringstream words(WriteFigureLine(*sketch.GetGeFigure(i)));
            string line;
            for (string word; words >> word; line += (line.empty() ? "" : " ") + word)
                if (word.find('.') != string::npos)
                    word = Format("%g", std::round(std::stod(word) * 1000) / 1000 + 0.0);
            lines.push_back(line);
        }
        return lines;
    }
    TLines Figures() const { return FiguresOf(upper); }

    string PathOf(const string& name) const { return desk.Directory() + "/" + name; }
    string Write(const string& name, const string& bytes) const
    {
        std::ofstream(PathOf(name), std::ios::binary) << bytes;
        return PathOf(name);
    }
    string Contents(const string& name) const
    {
        return (std::ostringstream() << std::ifstream(PathOf(name), std::ios::binary).rdbuf()).str();
    }
    void Save(const string& name)
    {
        kit.Set("save_sketch", PathOf(name));
        kit.Set("save", "yes");
    }
    void Read(const string& path, const string& suffix = "")
    {
        kit.Set("read_to_sketch" + suffix, path);
        kit.Set("read" + suffix, "yes");
        kit.Step();
    }

    // For people: into the directory that TEST_PICTURES names.
    void Show(const string& name)
    {
        if (const char* const directory = std::getenv("TEST_PICTURES"))
            kit.SavePng(directory + ("/" + name + ".png"));
    }
};

// With the first form of pen, ruler, compass and marker.
struct TPlainBoard : TDrawingBoard {
    TPlainBoard() : TDrawingBoard(1) {}
};
