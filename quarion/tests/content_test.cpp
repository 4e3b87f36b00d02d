#include "quarion/content_context.h"
#include "quarion/node_tree.h"
#include "quarion/tests/shell_desk.h"

namespace
{

using TContentTest = TShellDesk;

string Container(const std::vector<TContainerEntry>& entries, const string& data, int count)
{
    return string(reinterpret_cast<const char*>(&count), sizeof count) +
           string(reinterpret_cast<const char*>(entries.data()), entries.size() * sizeof(TContainerEntry)) +
           data;
}

TEST_F(TContentTest, FilesAreFoundByNumber)
{
    WriteDataFiles({{1, "первый.txt"}, {2, "second"}, {2, "later"}}, "cut record");
    const TDataFilesList files((desk.Directory() + "quarion.dfl").c_str());
    EXPECT_STREQ(files.GetFileName(1), "первый.txt");
    EXPECT_STREQ(files.GetFileName(2), "later");
    EXPECT_STREQ(files.GetFileName(77), "первый.txt");
    EXPECT_EQ(files.GetFullName(2), desk.Directory() + "later");
    EXPECT_TRUE(desk.Boxes().empty());

    const TDataFilesList none((desk.Directory() + "nothing").c_str());
    EXPECT_STREQ(none.GetFileName(1), "");
    EXPECT_EQ(none.GetFullName(1), "");
    EXPECT_FALSE(none.LoadResource(1, 1));
    EXPECT_EQ(desk.BoxTexts(),
              (TTexts{"Ошибка: Ошибка открытия файла данных", "Ошибка: Не найден файл данных"}));
}

TEST_F(TContentTest, ATreeThatIsOneLongChainIsDeleted)
{
    auto root = std::make_shared<TNodeReference>();
    TNodeReference* last = root.get();
    for (int i = 0; i < 300'000; ++i) {
        last->AddChild(std::make_shared<TNodeReference>());
        last = last->GetLastChild();
    }
    const auto kept = last->GetParent()->shared_from_this();
    root.reset();
    EXPECT_EQ(kept->GetParent(), nullptr);
    EXPECT_EQ(kept->GetLastChild(), last);
}

TEST_F(TContentTest, EntriesOfContainersAreReadWholeOrNotAtAll)
{
    const std::vector<TContainerEntry> entries{
        {5, 2, 3}, {6, 0, 4},  {5, 0, 1},   {7, 3, 3},
        {8, 5, 0}, {9, -1, 2}, {10, 0, -1}, {11, 0x7FFFFFFF, 0x7FFFFFFF}};
    const int whole = static_cast<int>(entries.size());
    const struct {
        const char* what;
        string file;
        int entry;
        const char* expected; // null: nothing
    } cases[] = {{"the first of equal ids", Container(entries, "abcde", whole), 5, "cde"},
                 {"entries may overlap", Container(entries, "abcde", whole), 6, "abcd"},
                 {"an empty entry at the end", Container(entries, "abcde", whole), 8, ""},
                 {"an id that isn't there", Container(entries, "abcde", whole), 77, nullptr},
                 {"an entry that is cut", Container(entries, "abcde", whole), 7, nullptr},
                 {"a negative offset", Container(entries, "abcde", whole), 9, nullptr},
                 {"a negative length", Container(entries, "abcde", whole), 10, nullptr},
                 {"sums beyond the numbers", Container(entries, "abcde", whole), 11, nullptr},
                 {"an empty directory", Container({}, "abcde", 0), 5, nullptr},
                 {"a negative count", Container(entries, "abcde", -1), 5, nullptr},
                 {"more entries than the file has", Container(entries, "abcde", 0x7FFFFFFF), 5, nullptr},
                 {"a cut count", "\1\0", 5, nullptr}};
    WriteDataFiles({{1, "box.dat"}});
    const TDataFilesList files((desk.Directory() + "quarion.dfl").c_str());
    for (const auto& c : cases) {
        SCOPED_TRACE(c.what);
        Write("box.dat", c.file);
        const auto entry = files.LoadResource(1, c.entry);
        ASSERT_EQ(entry.has_value(), c.expected != nullptr);
        if (entry) {
            EXPECT_EQ(string(entry->begin(), entry->end()), c.expected);
        }
    }
    EXPECT_TRUE(desk.Boxes().empty());
}

string Outline(const TNodeReference& place)
{
    string text;
    for (int i = 0; i < place.GetChilds(); ++i) {
        const TNodeReference& child = *place.GetChild(i);
        text += (i ? " " : "") + string(child.GetDescription()->GetTitle());
        if (child.HasChilds())
            text += "(" + Outline(child) + ")";
    }
    return text;
}

TEST_F(TContentTest, RecordsMakeATree)
{
    constexpr int mechanics = 4000, optics = 4001;
    WriteTree({{TNodeRecord::Section, 1, 0, 0, 0, mechanics, 0, 0},
               {TNodeRecord::Section, 2, 1, 0, 0, 0, 0, 0},
               {TNodeRecord::Explanation, 3, 2, 0, 0, 0, 1, 1},
               {TNodeRecord::Section, 4, 99, 0, 0, optics, 0, 0}, // unknown parent
               {TNodeRecord::Link, 5, 4, 0, 0, mechanics, 0, 3},
               {TNodeRecord::Link, 6, 4, 0, 0, 0, 0, 99},   // to nothing
               {7, 7, 4, 0, 0, 0, 0, 0},                    // no such type
               {TNodeRecord::Section, 8, 8, 0, 0, 0, 0, 0}, // names itself
               {TNodeRecord::Section, 1, 4, 0, 0, 0, 0, 0}, // takes over a key
               {TNodeRecord::Exercise, 9, 1, 0, 0, 0, 1, 1},
               {TNodeRecord::Section, 0, 0, 0, 0, 0, 0, 0}, // takes over the root's
               {TNodeRecord::Sound, 10, 0, 0, 0, 0, 1, 1}},
              "cut record");
    const TTreeOfNodes tree((desk.Directory() + "quarion.hrh").c_str());
    EXPECT_EQ(Outline(*tree.GetRoot()),
              "Механика(Секция(Объяснение)) Оптика(Объяснение Секция(Задача)) Секция Секция(Звук)");

    const TNodeReference& shared = *tree.GetRoot()->GetChild(1);
    EXPECT_EQ(shared.GetChild(0)->GetDescription(),
              tree.GetRoot()->GetChild(0)->GetChild(0)->GetChild(0)->GetDescription());
    EXPECT_EQ(shared.FindChild(TNodeRecord::Explanation), nullptr);
    EXPECT_TRUE(desk.Boxes().empty());

    const TTreeOfNodes none((desk.Directory() + "nothing").c_str());
    EXPECT_FALSE(none.GetRoot()->HasChilds());
    EXPECT_EQ(desk.BoxTexts(), (TTexts{"Ошибка: Ошибка открытия файла иерархии симуляций"}));
}

TEST_F(TContentTest, NodesOpenWhatTheyStandFor)
{
    WriteDataFiles({{1, "film.avi"}, {2, "media\\ding.wav"}});
    Write("film.avi", "");
    WriteTree({{TNodeRecord::Movie, 1, 0, 0, 31004, 0, 1, 0},
               {TNodeRecord::Sound, 2, 0, 0, 0, 0, 2, 0},
               {TNodeRecord::Simulation, 3, 0, 0, 0, 0, 0, 4012},
               {TNodeRecord::Exercise, 4, 0, 0, 0, 0, 3, 1},
               {TNodeRecord::Section, 5, 0, 0, 0, 0, 0, 0}});
    ContentContext().dataFiles = std::make_shared<TDataFilesList>((desk.Directory() + "quarion.dfl").c_str());
    const TTreeOfNodes tree((desk.Directory() + "quarion.hrh").c_str());
    EXPECT_EQ(Outline(*tree.GetRoot()), desk.Directory() + "film.avi Звук ph.missing Задача Секция");
    for (int i = 0; i < 5; ++i)
        EXPECT_EQ(tree.GetRoot()->GetChild(i)->Activate(), i == 4);
    EXPECT_EQ(desk.Asked, (TTexts{"open " + desk.Directory() + "film.avi",
                                  "sound " + desk.Directory() + "media\\ding.wav"}));
    EXPECT_EQ(desk.BoxTexts(), (TTexts{"Ошибка: Не найдена симуляция"}));

    ContentContext() = {};
}

} // namespace
