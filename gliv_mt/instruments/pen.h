#pragma once

#include "gliv_mt/instruments/tool.h"
#include "gliv_mt/instruments/tool_controls.h"

// A bool property by which a script empties a box.
class TGeObjEditCleaner : public TBoolProperty
{
public:
    TGeObjEditCleaner(TSimulationWindow* window, int id, TObjEdit* edit = nullptr);
    void SetEditToControl(TObjEdit* edit) { edit_ = edit; }
    void Set(bool value) override;

private:
    TObjEdit* edit_;
};

// Puts named points and renames them. Its boxes propose the next free name.
class TGePen : public TGeTool
{
public:
    explicit TGePen(TObj* parent);

    void SetupTool(TObjWindow* panel, TToolBtnSet* toolButtons, bool selected) override;
    bool OnContainsDo(const TPoint& p) override;
    void OnClickDo(const TPoint& p) override;
    const string& GetPNCHint() const override;
    const string& GetSketchHint() const override;

    // Goes on to the first name that no point of the sketch has: through the letters, and then to the next
    // number in the index.
    static void GenerateSingleName(string& name, string& index, const TGeSketchContext* sketch);

protected:
    TCursorIds GetCursorIds() const override;

    enum class TAction { Rename, Add, Cancel };
    string GetFullName() const; // as the boxes have it
    string GetFreeName() const;
    TAction AskAbout(const TGeGeomFigureStyle& style, int questionId, int steadyQuestionId) const;
    void PutPoint(const TDAPoint& p, TGePoint* toRename); // which may have died during the question

    TDAPoint lastPoint_;

private:
    TObjEdit* nameBox_ = nullptr;
    TObjEdit* indexBox_ = nullptr;
    TGeObjEditCleaner nameCleaner_;
    TGeObjEditCleaner indexCleaner_;
};

// Also puts a point at typed coordinates.
class TGePen2 : public TGePen
{
public:
    using TGePen::TGePen;
    TSize GetToolSize() const override { return TGePen::GetToolSize() + TSize(0, 61); }
    void SetupTool(TObjWindow* panel, TToolBtnSet* toolButtons, bool selected) override;
    void OnClickDo(const TPoint& p) override;
    void RfCreatePoint(const TEvInfoBase* info);

private:
    TGePoint* FindPointAt(const TDAPoint& p) const;
    TAction AskAboutMarked(TGePoint& point) const;

    TGePointBoxes boxes_;
};
