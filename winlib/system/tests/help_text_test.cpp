#include "winlib/system/help_layout.h"

#include <gtest/gtest.h>

namespace
{

// A topic as one text: blocks on lines of their own, runs with their signs.
string Shown(const THelpTopic& topic)
{
    string text;
    for (const THelpBlock& block : topic.blocks) {
        text += block.kind == THelpBlock::TKind::Heading ? "= " : block.mark;
        for (const THelpRun& run : block.runs) {
            text += run.strong ? "<b>" : run.slanted ? "<i>" : "";
            text += run.link ? "<" + std::to_string(run.link) + ">" : "";
            text += run.index > 0 ? "<up>" : run.index < 0 ? "<down>" : "";
            text += run.text + "|";
        }
        text += "\n";
    }
    return text;
}

} // namespace

TEST(HelpText, TopicsBlocksAndRuns)
{
    const auto topics =
        ReadHelpText("lost\n# 101 Маятник\nДлина **l** и\r\n*период* T: [ниже](#7).\n\n"
                     "## Опыт\n- раз\n- два\n  и ещё\n1. a * b = \\*c\n# 7 Период\n[x](y) 2 ** 3");
    ASSERT_EQ(topics.size(), 2u);
    EXPECT_EQ(topics[0].number, 101);
    EXPECT_EQ(topics[0].title, "Маятник");
    EXPECT_EQ(Shown(topics[0]),
              "Маятник|\nДлина |<b>l| и |<i>период| T: |<7>ниже|.|\n= Опыт|\n•раз|\n•два и ещё|\n"
              "1.a * b = *c|\n");
    EXPECT_EQ(Shown(topics[1]), "Период|\n[x](y) 2 ** 3|\n");
    EXPECT_TRUE(ReadHelpText("").empty());
}

TEST(HelpText, Indices)
{
    const auto topics = ReadHelpText("# 1 t\na~n~ = v~x~^2^/R, ~ 5 и ~7, 2^ \\^3^ ^^");
    EXPECT_EQ(Shown(topics.at(0)), "t|\na|<down>n| = v|<down>x|<up>2|/R, ~ 5 и ~7, 2^ ^3^ ^^|\n");
}

TEST(HelpText, TheBlanksOfALinkBelongToIt)
{
    const THelpLayout layout = LayOutHelp(ReadHelpText("# 1 t\nсм. [раз два](#7) три").at(0), 400);
    ASSERT_EQ(layout.pieces.size(), 5u);
    const THelpPiece &first = layout.pieces[2], &second = layout.pieces[3];
    EXPECT_EQ(first.place.right, second.place.left);
    EXPECT_LT(second.place.right, layout.pieces[4].place.left);
}

TEST(HelpText, AnIndentedParagraphIsAFormula)
{
    const THelpTopic topic = ReadHelpText("# 1 t\nраз\n    два\n\n    a=b\n\nтри").at(0);
    EXPECT_EQ(Shown(topic), "t|\nраз два|\na=b|\nтри|\n");
    const THelpLayout layout = LayOutHelp(topic, 400);
    ASSERT_EQ(layout.pieces.size(), 5u);
    EXPECT_GT(layout.pieces[3].place.left, layout.pieces[1].place.left);
    EXPECT_EQ(layout.pieces[4].place.left, layout.pieces[1].place.left);
}
