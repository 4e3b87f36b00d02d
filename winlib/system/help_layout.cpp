#include "winlib/system/help_layout.h"

namespace
{

constexpr int margin = 16;
constexpr int itemIndent = 22;
constexpr int formulaIndent = 30;
constexpr int indexGap = 1; // or an exponent touches its letter
constexpr TColor linkColor(0, 0, 200);
constexpr TColor titleColor(0, 0, 128);
constexpr TColor slantedColor(128, 64, 0); // there are no slanted letters

struct TBlockLook {
    int cell;       // height of the characters' cells
    int spaceAbove; // pixels
    bool isStrong;
    TColor color;
};

TBlockLook LookOf(THelpBlock::TKind kind)
{
    switch (kind) {
    case THelpBlock::TKind::Title:
        return {25, 0, true, titleColor};
    case THelpBlock::TKind::Heading:
        return {18, 14, true, titleColor};
    case THelpBlock::TKind::Item:
        return {16, 4, false, TColor::Black};
    default:
        return {16, 8, false, TColor::Black};
    }
}

// Fills lines with words from left to right.
class TLineSetter
{
public:
    TLineSetter(THelpLayout& layout, int width) : layout_(layout), right_(width - margin)
    {
        layout_.height = margin;
    }

    void Set(const THelpBlock& block)
    {
        const TBlockLook look = LookOf(block.kind);
        layout_.height += look.spaceAbove;
        lineHeight_ = look.cell + 3;
        left_ = x_ = block.kind == THelpBlock::TKind::Formula ? margin + formulaIndent : margin;
        if (!block.mark.empty()) {
            word_.push_back(Piece(look, {block.mark, false, false, 0}));
            EndWord();
            left_ = x_ = margin + itemIndent;
        }
        for (const THelpRun& run : block.runs)
            SetRun(look, run);
        EndWord();
        layout_.height += lineHeight_;
    }

private:
    static THelpPiece Piece(const TBlockLook& look, const THelpRun& run)
    {
        const int weight = look.isStrong || run.strong ? FW_BOLD : FW_NORMAL;
        const TFont font("Arial", look.cell, weight);
        const TFont indexFont("Arial", look.cell * 3 / 4, weight);
        const int indexTop =
            font.Ascent() - indexFont.Ascent() + (run.index > 0 ? -look.cell * 3 / 8 : look.cell / 4);
        return {TRect(run.index ? TPoint(indexGap, indexTop) : TPoint(), TSize()), run.text,
                run.index ? indexFont : font,
                run.link      ? linkColor
                : run.slanted ? slantedColor
                              : look.color,
                run.link};
    }

    // A word may consist of pieces of several runs: "**OK**,".
    void SetRun(const TBlockLook& look, const THelpRun& run)
    {
        for (size_t begin = 0; begin <= run.text.size();) {
            const size_t end = std::min(run.text.find(' ', begin), run.text.size());
            if (end > begin) {
                THelpRun part = run;
                part.text = run.text.substr(begin, end - begin);
                word_.push_back(Piece(look, part));
            }
            if (end < run.text.size()) {
                EndWord();
                x_ += word_.empty() ? Piece(look, run).font.TextWidth(" ") : 0;
            }
            begin = end + 1;
        }
    }

    void EndWord()
    {
        int width = 0;
        for (const THelpPiece& piece : word_)
            width += piece.place.left + piece.font.TextWidth(piece.text);
        if (x_ + width > right_ && x_ > left_) {
            layout_.height += lineHeight_;
            x_ = left_;
        }
        for (THelpPiece& piece : word_) {
            const TSize size(piece.font.TextWidth(piece.text), piece.font.CellHeight());
            piece.place = TRect(piece.place.TopLeft().OffsetBy(x_, layout_.height), size);
            x_ = piece.place.right;
            JoinToLink(piece);
            layout_.pieces.push_back(std::move(piece));
        }
        word_.clear();
    }

    // The blanks between the words of a link belong to it.
    void JoinToLink(const THelpPiece& piece)
    {
        if (layout_.pieces.empty())
            return;
        THelpPiece& before = layout_.pieces.back();
        if (piece.link && before.link == piece.link && before.place.top == piece.place.top)
            before.place.right = piece.place.left;
    }

    THelpLayout& layout_;
    int right_;
    int left_ = margin;
    int x_ = margin;
    int lineHeight_ = 0;
    std::vector<THelpPiece> word_;
};

} // namespace

THelpLayout LayOutHelp(const THelpTopic& topic, int width)
{
    THelpLayout layout;
    TLineSetter setter(layout, width);
    for (const THelpBlock& block : topic.blocks)
        setter.Set(block);
    layout.height += margin;
    return layout;
}
