#pragma once

#include "qlmislib/environment.h"
#include "quarion/content_records.h"
#include "quarion/node_description.h"
#include "winlib/modules/module.h"
#include "winlib/testing.h"
#include "winlib/values/files.h"

#include <gtest/gtest.h>

#include <cstring>
#include <filesystem>
#include <map>

// A start directory of the test's own, to be filled with content.
struct TShellDesk : testing::Test {
    TTestDesk desk;
    const TEnvironment environment{(desk.Directory() + "quarion").c_str()};

    TShellDesk()
    {
        SetStartDirectory(desk.Directory());
        TNodeDescription::LoadDefIcons();
    }

    void Write(const string& name, const string& contents)
    {
        ASSERT_TRUE(ReplaceFile(desk.Directory() + name, contents.data(), contents.size()));
    }
    template <class R>
    void WriteRecords(const string& name, const std::vector<R>& records, const string& rest = "")
    {
        Write(name, string(reinterpret_cast<const char*>(records.data()), records.size() * sizeof(R)) + rest);
    }
    void WriteDataFiles(const std::vector<std::pair<int, string>>& files, const string& rest = "")
    {
        std::vector<TDataFileRecord> records;
        for (const auto& [id, name] : files) {
            TDataFileRecord& record = records.emplace_back(TDataFileRecord{id, {}});
            std::strcpy(record.name, ToCodePage1251(name).c_str());
        }
        WriteRecords("quarion.dfl", records, rest);
    }
    void WriteTree(const std::vector<TNodeRecord>& records, const string& rest = "")
    {
        WriteRecords("quarion.hrh", records, rest);
    }
    // Plug-ins of the simulation manager's tests
    void Install(const string& plugin)
    {
        namespace fs = std::filesystem;
        const string built = DirectoryOf(TModule::Program().GetFileName()) + plugin;
        fs::copy_file(built, desk.Directory() + plugin);
        Write("gliv.dll", "");
        fs::last_write_time(desk.Directory() + "gliv.dll",
                            fs::last_write_time(built) - std::chrono::hours(1));
    }
};

using TTexts = std::vector<string>;
