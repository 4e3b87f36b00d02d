#include "gliv_mt/sketch/constructions.h"
#include "gliv_mt/tests/drawing_board.h"
#include "plugins/testing/random_student.h"

#include <filesystem>

// LAB_INPUTS asks for a longer run.
struct TRandomDrawing : TDrawingBoard, testing::WithParamInterface<int> {
    TRandomDrawing() : TDrawingBoard(GetParam()) {}

    std::mt19937 random{static_cast<unsigned>(GetParam() + TRandomStudent::Inputs(0))};
    int Below(size_t count) { return static_cast<int>(random() % count); }
    TGeSketchContext& AnySketch() { return Below(4) ? upper : lower; }

    // On a figure, on a coarse net where earlier clicks have been, or anywhere.
    TDAPoint AnyPlace(const TGeSketchContext& sketch)
    {
        const TPoint pixel(Below(300) - 150, Below(170) - 85);
        if (sketch.GetNumFigures() > 0 && Below(2))
            return sketch.GetGeFigure(Below(sketch.GetNumFigures()))->GetNearestDAPointTo(pixel);
        return sketch.GetPosition(Below(3) ? TPoint(pixel.x / 40 * 40, pixel.y / 40 * 40) : pixel);
    }
    void ClickInASketch()
    {
        TGeSketchContext& sketch = AnySketch();
        for (int clicks = 1 + Below(3); clicks > 0; --clicks) {
            const TDAPoint place = AnyPlace(sketch);
            if (sketch.GetWindowRect().Contains(sketch.GetPoint(place)))
                Below(4) ? ClickAt(sketch, place) : MoveTo(sketch, place);
        }
    }
    // What random settings have hidden, grayed or moved over the sketches comes back.
    void TidyUp()
    {
        for (int i = 0; i < 9; ++i)
            kit.Set(Format("tool_%d", i), "no");
        kit.Set("enable_manager_wnd", "yes");
        kit.Set("saving_mode", 0);
        kit.Set("figure_behaviour", 0);
        kit.Set("sketch_scale", 1);
        for (const int id : {ID_BUTTON_WINDOW, ID_TOOL_WINDOW, ID_SMALL_TOOL_WINDOW})
            dynamic_cast<TPointPropertyBase&>(kit.Find<TObjWindow>(id))
                .Set({400, id == ID_BUTTON_WINDOW ? 0 : 80});
    }
    void ExpectOrder(const TGeSketchContext& sketch)
    {
        int indexed = 0;
        for (int type = TGePlane::ftPoint; type <= TGePlane::ftVector; ++type)
            indexed += sketch.GetNumFigures(static_cast<TGePlane::TFigureType>(type));
        ASSERT_EQ(indexed, sketch.GetNumFigures());
        for (int i = 0; i < sketch.GetNumFigures(); ++i)
            ASSERT_TRUE(ReadFigureLine(WriteFigureLine(*sketch.GetGeFigure(i)), {}))
                << "a number is not finite";
        GeTestConstrWithNames(&sketch);
    }

    string Garbled(string bytes)
    {
        constexpr const char* pieces[] = {"1e308", "-1e308",      "1e-300", "nan", "inf",
                                          "0",     "99999999999", "-7",     "1e9", "3000",
                                          "\n",    "{_}{S",       "%s",     " ",   "\xFF\x98"};
        for (int changes = 1 + Below(8); changes > 0 && !bytes.empty(); --changes) {
            const size_t at = Below(bytes.size());
            const size_t word = bytes.rfind(' ', at) + 1;
            const int way = Below(20);
            if (way < 14 && word > 0)
                bytes.replace(word, bytes.find_first_of(" ,\r", word) - word,
                              pieces[Below(std::size(pieces))]);
            else if (way < 17)
                bytes[at] = static_cast<char>(Below(256));
            else
                bytes.erase(at, way < 19 ? Below(40) : string::npos);
        }
        return bytes;
    }
};

TEST_P(TRandomDrawing, MouseKeysAndScriptsDoNoHarm)
{
    TRandomStudent student(kit, random());
    Save("random.skt");
    kit.Set("read_to_sketch2", PathOf("random.skt"));
    for (int input = 0; input < TRandomStudent::Inputs(800); input += 5) {
        constexpr int modifiers[] = {VK_SHIFT, VK_CONTROL, VK_CONTROL};
        const int modifier = Below(5) == 0 ? modifiers[Below(3)] : 0;
        if (modifier)
            desk.KeyDown(modifier);
        if (Below(10) == 0)
            Answer({Below(2) ? IDNO : IDYES});
        if (Below(20) == 0)
            TidyUp();
        if (Below(5) == 0 && kit.Get("enable_manager_wnd") == "yes")
            kit.Set("tool", Below(9));
        ClickInASketch();
        student.Work(3);
        if (modifier)
            desk.KeyUp(modifier);
        ExpectOrder(AnySketch());
        kit.TakeEvents();
        kit.TakeReports();
    }
    Show(Format("random_%d", GetParam()));
}

TEST_P(TRandomDrawing, GarbledFilesDoNoHarm)
{
    Add({"point 1 1 A{_}1", "line 0 0 1 2 a", "ray 1 1 -3 2 b", "intercept -4 0 4 0 1 0 c",
         "vector 0 0 3 -3 v", "circle 1 1 3", "arc 0 0 4 1 3", "circle -1 0 2"});
    upper.AddNewFigure(TGeCircle({1, 1}, 3, TStyle::stHidden));
    upper.AddNewFigure(TGeLine({0, 0}, {2, 4}, TGeLine::ltRay, TStyle::stHidden));
    Save("whole.skt");
    const string whole = Contents("whole.skt");
    for (int file = 0; file < TRandomStudent::Inputs(800) / 10; ++file) {
        kit.Set("tool", Below(9));
        Read(Write("garbled.skt", Garbled(whole)));
        kit.Set("trace", Below(4) ? "no" : "yes");
        ClickInASketch();
        ExpectOrder(upper);
        for (const char* suffix : {"", "2"}) { // saved, it is read without a question
            std::filesystem::remove(PathOf("again.skt"));
            kit.Set(string("save_sketch") + suffix, PathOf("again.skt"));
            kit.Set(string("save") + suffix, "yes");
        }
        lower.DeleteAll();
        kit.TakeEvents();
    }
}

INSTANTIATE_TEST_SUITE_P(BothForms, TRandomDrawing, testing::Values(0, 1));
