#include "problem/module.h"
#include "qlmislib/environment.h"
#include "qlmsmlib/catalogue.h"
#include "quarion/content_records.h"
#include "quarion/data_files.h"
#include "quarion/exercise.h"
#include "tools/content/content_text.h"
#include "tools/content/tests/linked_program.h"
#include "winlib/frames/mdi.h"
#include "winlib/system/help_text.h"
#include "winlib/system/help_viewer.h"
#include "winlib/testing.h"
#include "winlib/values/files.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <cstring>
#include <filesystem>
#include <map>
#include <set>

namespace
{

namespace fs = std::filesystem;

// The packed content, and beside it what the authors wrote.
class TWholeContent : public testing::Test
{
protected:
    TTestDesk desk;
    const TEnvironment environment{LinkedProgram(desk.Directory()).c_str()};
    const TModule program{LAB_BIN "quarion", false};
    const TDataFilesList files{(desk.Directory() + "quarion.dfl").c_str()};
    const std::vector<TNodeRecord> tree = ReadTree();
    const TContent texts = ReadContent(LAB_PLUGINS);

    std::vector<TNodeRecord> ReadTree() const
    {
        const auto bytes = ReadWholeFile(desk.Directory() + "quarion.hrh");
        std::vector<TNodeRecord> records(bytes.size() / sizeof(TNodeRecord));
        std::memcpy(records.data(), bytes.data(), records.size() * sizeof(TNodeRecord));
        return records;
    }
    std::vector<THelpTopic> Topics(int file) const
    {
        const auto bytes = ReadWholeFile(files.GetFullName(file));
        return ReadHelpText({reinterpret_cast<const char*>(bytes.data()), bytes.size()});
    }
};

} // namespace

TEST_F(TWholeContent, RecordsNameEarlierOnesAndTheirTexts)
{
    std::set<int> keys{0};
    for (const TNodeRecord& record : tree) {
        EXPECT_TRUE(keys.contains(record.parentKey)) << record.key;
        EXPECT_TRUE(keys.insert(record.key).second) << record.key;
        const bool hasText = !record.titleId || !program.LoadText(record.titleId).empty();
        EXPECT_TRUE(hasText) << record.titleId;
    }
}

TEST_F(TWholeContent, SimulationsAreInstalled)
{
    const auto catalogue = TSimulationsList::Build();
    auto text = texts.simulations.begin();
    for (const TNodeRecord& record : tree) {
        if (record.type != TNodeRecord::Simulation)
            continue;
        ASSERT_NE(text, texts.simulations.end());
        const string id = program.LoadText(record.param2);
        EXPECT_EQ(id, text->id);
        EXPECT_TRUE((*catalogue)[id]) << id << " of " << text->place.file;
        ++text;
    }
    EXPECT_EQ(text, texts.simulations.end());
}

TEST_F(TWholeContent, SoundsStandUnderTheirSimulationsAndAreMadeWithoutClipping)
{
    std::map<string, string> named, packed; // by SIMID
    for (const TSimulationText& simulation : texts.simulations)
        if (!simulation.sound.empty())
            named[simulation.id] = simulation.sound;
    for (const TNodeRecord& record : tree) {
        if (record.type != TNodeRecord::Sound)
            continue;
        const fs::path file = fs::path(LAB_BIN) / files.GetFileName(record.param1);
        packed[program.LoadText(record.parentKey)] = file.filename();

        constexpr size_t header = 44;
        const auto bytes = ReadWholeFile(file);
        ASSERT_GT(bytes.size(), header) << file;
        int loudest = 0;
        for (size_t i = header; i + 1 < bytes.size(); i += 2)
            loudest = std::max(loudest, std::abs(static_cast<std::int16_t>(bytes[i] | bytes[i + 1] << 8)));
        EXPECT_GT(loudest, 3000) << file;
        EXPECT_LT(loudest, 32767) << file;
    }
    EXPECT_EQ(packed, named);
}

TEST_F(TWholeContent, ExplanationsHaveTheirTopics)
{
    for (const TNodeRecord& record : tree) {
        if (record.type != TNodeRecord::Explanation)
            continue;
        const auto topics = Topics(record.param1);
        EXPECT_TRUE(std::any_of(topics.begin(), topics.end(), [&](const THelpTopic& topic) {
            return topic.number == record.param2;
        })) << record.param2;
    }
    if (!std::getenv("TEST_PICTURES"))
        return;
    THelpViewer viewer(nullptr, Topics(1));
    viewer.Attr.H = 1600;
    viewer.Create();
    for (const THelpTopic& topic : Topics(1)) {
        viewer.Desk().ShowTopic(topic.number);
        desk.Pump();
        desk.Show(viewer, "topic" + std::to_string(topic.number));
    }
}

TEST_F(TWholeContent, SolutionsAreJudgedRightByTheExerciseWindow)
{
    auto& client = *new TMDIClient;
    TMDIFrame main("Лаборатория", 0, client);
    main.Attr.W = 520;
    main.Attr.H = 800;
    main.Create();
    ::SetActiveWindow(main.GetHandle());

    std::vector<const TExerciseText*> exercises;
    for (const TSimulationText& simulation : texts.simulations)
        for (const TExerciseText& exercise : simulation.exercises)
            exercises.push_back(&exercise);

    size_t next = 0;
    for (const TNodeRecord& record : tree) {
        if (record.type != TNodeRecord::Exercise)
            continue;
        ASSERT_LT(next, exercises.size());
        const TExerciseText& text = *exercises[next++];
        const string title = program.LoadText(record.titleId);
        EXPECT_EQ(title, "Задача : " + text.title);
        const auto entry = files.LoadResource(record.param1, record.param2);
        ASSERT_TRUE(entry) << title;
        TExerciseRecord exercise;
        ASSERT_EQ(entry->size(), sizeof exercise) << title;
        std::memcpy(&exercise, entry->data(), sizeof exercise);
        EXPECT_TRUE(GetProblemModule()->HasBitmap(static_cast<int>(exercise.statementId))) << title;
        EXPECT_TRUE(GetProblemModule()->HasBitmap(static_cast<int>(exercise.solutionId))) << title;

        OpenExercise(client, title, *entry);
        desk.Pump();
        desk.Type(text.solved.number);
        desk.Key(VK_RETURN);
        ASSERT_EQ(desk.Boxes().size(), next) << title;
        EXPECT_EQ(desk.Boxes().back().text, "Ваш ответ ВЕРЕН !") << title;

        constexpr int solution = 12;
        client.GetActiveMDIChild()->EvCommand(solution, nullptr, 0);
        desk.Pump();
        desk.Show(main, "exercise" + std::to_string(record.param2));
        client.CloseChildren();
        desk.Pump();
    }
    EXPECT_EQ(next, exercises.size());
}
