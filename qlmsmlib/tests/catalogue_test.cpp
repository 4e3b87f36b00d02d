#include "qlmislib/environment.h"
#include "qlmsmlib/cache_file.h"
#include "qlmsmlib/catalogue.h"
#include "qlmsmlib/list_boxes.h"
#include "winlib/draw/surface.h"
#include "winlib/frames/frame_window.h"
#include "winlib/modules/module.h"
#include "winlib/modules/profile.h"
#include "winlib/testing.h"
#include "winlib/values/files.h"

#include <gtest/gtest.h>

#include <filesystem>

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

namespace
{

namespace fs = std::filesystem;
using namespace std::chrono_literals;

void WriteFile(const string& path, const string& contents)
{
    ASSERT_TRUE(ReplaceFile(path, contents.data(), contents.size()));
}

string ReadFile(const string& path)
{
    const auto bytes = ReadWholeFile(path);
    return {bytes.begin(), bytes.end()};
}

struct CacheFileTest : testing::Test {
    TTestDesk desk;
    const string path = desk.Directory() + "Cache.dat";
};

TEST_F(CacheFileTest, TreesAreWrittenInPlaceAndReadBack)
{
    {
        TFileRegistry empty(path, false);
    }
    EXPECT_EQ(ReadFile(path), string("\x0A\0\0\0\0\0\0\0\0\0", 10));
    {
        TFileRegistry tree(path, false);
        tree.GetKey("b")->SetValue("Маятник");
        tree.GetKey("a")->GetKey("deep")->SetNumber(-7);
    }
    const string larger = ReadFile(path);
    EXPECT_EQ(larger.substr(10, 4), string("\1\0b\7", 4)); // the last name comes first
    {
        TFileRegistry tree(path, false);
        EXPECT_EQ(tree.GetKey("b")->value, "Маятник");
        EXPECT_EQ(tree.GetKey("a")->GetKey("deep")->GetNumber(), -7);
        EXPECT_EQ(tree.GetKey("c")->GetNumber(), 0);
        tree.children.clear();
    }
    EXPECT_EQ(ReadFile(path).size(), larger.size());
    TFileRegistry smaller(path, true);
    EXPECT_TRUE(smaller.children.empty());
}

TEST_F(CacheFileTest, DamagedFilesAreToldOrReadAsFarAsTheyAreSound)
{
    WriteFile(path, "\5\0\0\0abcdef");
    EXPECT_THROW(TFileRegistry(path, true), xmsg);
    EXPECT_THROW(TFileRegistry(path, false), xmsg);
    EXPECT_NO_THROW(TFileRegistry(path, false)); // an empty tree took its place

    const struct {
        const char* what;
        string contents;
        size_t children;
    } cases[] = {{"a name longer than the file", string("\0\0\0\0\xFF\xFFxy", 8), 0},
                 {"more children than the file has", string("\0\0\0\0\0\0\0\0\xFF\xFF\1\0a\0\0\0\0", 17), 2},
                 {"deeper than the stack",
                  string(4, '\0') +
                      [] {
                          string keys;
                          for (int i = 0; i < 1000000; ++i)
                              keys += string("\0\0\0\0\1\0", 6);
                          return keys;
                      }(),
                  1}};
    for (const auto& c : cases) {
        SCOPED_TRACE(c.what);
        WriteFile(path, c.contents);
        const TFileRegistry tree(path, true);
        EXPECT_LE(tree.children.size(), c.children);
    }
}

TEST_F(CacheFileTest, AFileThatAnotherProgramHoldsIsWaitedForButNotForEver)
{
    WriteFile(path, "");
    const int held = open(path.c_str(), O_RDWR);
    ASSERT_EQ(flock(held, LOCK_EX), 0);
    const std::uint32_t start = GetTickCount();
    EXPECT_THROW(TNonSharedFileAsStreamIn in(path), TXFileNotOpened);
    EXPECT_EQ(GetTickCount() - start, 5000u);
    {
        TFileRegistry memory(path, false); // goes on without it
        memory.GetKey("a");
    }
    close(held);
    EXPECT_EQ(ReadFile(path), "");
}

// A start directory of its own, with plug-ins that are as old as the core library.
struct CatalogueTest : testing::Test {
    TTestDesk desk;
    const string start = desk.Directory();
    const string built = DirectoryOf(TModule::Program().GetFileName());
    const fs::file_time_type time = fs::file_time_type::clock::now() - 1h;
    const TEnvironment environment{(start + "program").c_str()};

    CatalogueTest()
    {
        WriteFile(start + "gliv.dll", "");
        fs::last_write_time(start + "gliv.dll", time);
        for (const char* plugin : {"good_plugin.sim", "partial_plugin.sim", "sample_plugin.sim"})
            Install(plugin);
    }
    void Install(const string& plugin)
    {
        fs::copy_file(built + plugin, start + plugin, fs::copy_options::overwrite_existing);
        fs::last_write_time(start + plugin, time);
    }
    // The same file date, but no plug-in any more: whoever loads it fails.
    void Damage(const string& plugin, fs::file_time_type newTime)
    {
        fs::remove(start + plugin);
        WriteFile(start + plugin, "damaged");
        fs::last_write_time(start + plugin, newTime);
    }
    std::vector<string> Captions() const
    {
        std::vector<string> captions;
        for (const auto& box : desk.Boxes())
            captions.push_back(box.caption);
        return captions;
    }
};

using TLines = std::vector<string>;

TColor CornerOfIcon(const TSimulationsList::TItem& item)
{
    const TIcon* const icon = item.GetIcon();
    return icon ? ColorOf(icon->Surface()->Row(1)[1]) : TColor::Transparent;
}

TEST_F(CatalogueTest, PluginsAreCataloguedCachedAndReadBack)
{
    const TSimulationsList fresh(true);
    EXPECT_EQ(Captions(), TLines{"Error at partial_plugin.sim"});
    ASSERT_EQ(fresh.GetCount(), 2);
    EXPECT_EQ(fresh["ph.unknown"], nullptr);
    desk.Pump(); // unloads them

    Damage("good_plugin.sim", time);
    const TSimulationsList cached(true); // loads none of them again
    EXPECT_EQ(desk.Boxes().size(), 1u);
    ASSERT_EQ(cached.GetCount(), 2);
    Install("good_plugin.sim"); // for the icons

    for (const TSimulationsList* list : {&fresh, &cached}) {
        const TSimulationsList::TItem* boat = (*list)["ph.boat"];
        ASSERT_NE(boat, nullptr);
        EXPECT_EQ(&list->GetItem(0), boat); // sorted
        EXPECT_EQ(boat->GetFileName(), "good_plugin.sim");
        EXPECT_EQ(boat->GetNo(), 0);
        EXPECT_EQ(boat->GetTitle(), "Лодка");
        EXPECT_EQ(CornerOfIcon(*boat), TColor::LtCyan);
        EXPECT_EQ(CornerOfIcon(*(*list)["ph.pendulum"]), TColor::LtYellow);
    }
}

TEST_F(CatalogueTest, ChangedPluginsAreLoadedAgainAndOldOnesLeftOut)
{
    fs::remove(start + "partial_plugin.sim");
    TSimulationsList list(true);
    desk.Pump();
    Damage("good_plugin.sim", time + 2s);
    list.Update(false);
    EXPECT_EQ(Captions(), TLines{"Error at good_plugin.sim"});
    EXPECT_EQ(list.GetCount(), 0);

    Install("good_plugin.sim");
    list.Update(false);
    EXPECT_EQ(list.GetCount(), 2);
    fs::last_write_time(start + "good_plugin.sim", time - 2s);
    list.Update(false);
    EXPECT_EQ(list.GetCount(), 0);

    fs::remove(start + "gliv.dll");
    EXPECT_THROW(list.Update(false), xmsg);
    EXPECT_THROW(TSimulationsList::Build(), xmsg);
}

TEST_F(CatalogueTest, WithoutACacheFileItWorksFromMemory)
{
    fs::create_directory(start + "Cache.dat"); // can't be opened, whatever the rights
    TSimulationsList list(true);
    EXPECT_EQ(list.GetCount(), 2);
    list.Update(true);
    EXPECT_EQ(list.GetCount(), 2);
}

TEST_F(CatalogueTest, InCacheModeTheCacheAloneCounts)
{
    const TSimulationsList scanned(true);
    desk.Pump();
    TProfile(TEnvironment::customIniSection, TEnvironment::GetDefaultIniFullName())
        .WriteInt(TEnvironment::cacheModeEntry, 1);
    Damage("good_plugin.sim", time + 1min);
    const string before = ReadFile(start + "Cache.dat");
    EXPECT_EQ(TSimulationsList(true).GetCount(), 2);
    EXPECT_EQ(ReadFile(start + "Cache.dat"), before);

    WriteFile(start + "Cache.dat", "damaged");
    EXPECT_THROW(TSimulationsList(true), xmsg);
    Install("good_plugin.sim");
    EXPECT_EQ(TSimulationsList::Build()->GetCount(), 2);
}

TEST_F(CatalogueTest, TheListBoxShowsItAndTellsOfAChoice)
{
    fs::remove(start + "partial_plugin.sim");
    struct TParent : TFrameWindow {
        explicit TParent(TWindow* client) : TFrameWindow(nullptr, "Симуляции", client, true) {}
        bool Find(TEventInfo& e) override
        {
            using W = TParent;
            static constexpr TResponse<W> table[] = {OnCommand<W, &W::CmChosen>(10)};
            return Lookup(e, this, table) || TFrameWindow::Find(e);
        }
        void CmChosen() { ++chosen; }
        int chosen = 0;
    };
    auto* const list = new TSimulationsListBox(620, 120, true);
    TParent parent(list);
    parent.Create();
    EXPECT_EQ(list->GetNo(), 0);
    list->SetFocus();
    desk.Key(VK_DOWN);
    EXPECT_EQ(list->GetFileName(), "good_plugin.sim");
    EXPECT_EQ(list->GetNo(), 1);
    desk.Key(VK_RETURN);
    desk.Key(VK_SPACE);
    desk.DoubleClick(*list, 50, 10);
    EXPECT_EQ(parent.chosen, 3);
    EXPECT_EQ(list->GetNo(), 0);
    desk.Show(parent, "list");
}

} // namespace
