#include "winlib/modules/module.h"
#include "winlib/modules/tests/in_memory.h"
#include "winlib/testing.h"
#include "winlib/values/files.h"

#include <gtest/gtest.h>

namespace
{

const string sampleName = "data\\SAMPLE_MODULE.sim"; // as content would store it

string TextOf(const TResource& resource)
{
    return string(resource.bytes.begin(), resource.bytes.end());
}

} // namespace

TEST(Module, ResourcesComeWithoutLoadingTheCode)
{
    const TModule module(GetStartDirectory() + sampleName, false);
    EXPECT_FALSE(module.IsLoaded());
    EXPECT_FALSE(IsInMemory(module.GetFileName()));
    EXPECT_EQ(module.LoadText(15), "последний текст таблицы");
    EXPECT_EQ(module.LoadText(16), "Скорость, {&м}/с");
    EXPECT_EQ(module.LoadText(31), "😀");
    for (const int none : {17, 0, 32, -1, 1 << 20})
        EXPECT_EQ(module.LoadText(none), "") << none;

    EXPECT_EQ(TextOf(module.FindResource(7, 2000)), "ph.kin.sample");
    EXPECT_EQ(TextOf(module.FindResource("SPEED", 2008)), "Скорость");
    EXPECT_EQ(TextOf(module.FindResource(8, "notes")), "заметка");
    EXPECT_EQ(module.FindResource(7, 2002).bytes.size(), 8u);
    EXPECT_FALSE(module.FindResource(8, 2002));
    EXPECT_FALSE(module.FindResource(0, 2002));
    EXPECT_TRUE(module.HasBitmap(501));
    EXPECT_FALSE(module.HasBitmap(7));
    const auto icon = module.LoadIcon(100);
    ASSERT_TRUE(icon);
    EXPECT_EQ(icon->Size(), TSize(32, 32));
    EXPECT_FALSE(module.LoadIcon(101));

    EXPECT_EQ(module.VersionText("ProductName"), "Образец");
    EXPECT_EQ(module.VersionText("ProductVersion"), "1.2");
    EXPECT_EQ(module.VersionText("LegalCopyright"), "");
}

TEST(Module, IconsAreFoundByIdAndByRank)
{
    const TModule module(GetStartDirectory() + sampleName, false);
    const auto small = module.LoadIcon(9);
    const auto first = module.LoadIconAt(0);
    ASSERT_TRUE(small && first && module.LoadIconAt(1));
    EXPECT_EQ(first->Size(), small->Size()); // 9 comes before 100
    EXPECT_NE(first->Size(), module.LoadIcon(100)->Size());
    EXPECT_FALSE(module.LoadIcon(1)); // the number of an image, not of an icon
    EXPECT_FALSE(module.LoadIconAt(2));
    EXPECT_FALSE(module.LoadIconAt(-1));
}

TEST(Module, CodeStaysAsLongAsAModuleThatLoadedIt)
{
    TTestDesk desk;
    string path;
    HINSTANCE instance = nullptr;
    {
        const TModule first(GetStartDirectory() + sampleName);
        auto second = std::make_unique<TModule>(GetStartDirectory() + sampleName);
        path = first.GetFileName();
        instance = first.GetInstance();
        EXPECT_EQ(second->GetInstance(), instance);
        EXPECT_EQ(TModule::FromInstance(instance), &first);
        second.reset();
        const auto ownText = reinterpret_cast<const char* (*)(int)>(first.FindExport("OwnText"));
        ASSERT_TRUE(ownText);
        EXPECT_STREQ(ownText(16), "Скорость, {&м}/с"); // the module finds itself
        EXPECT_FALSE(first.FindExport("NoSuchFunction"));
    }
    EXPECT_TRUE(IsInMemory(path)); // until no handler can need it
    desk.Pump();
    EXPECT_FALSE(IsInMemory(path));
    EXPECT_EQ(TModule::FromInstance(instance), nullptr);
    EXPECT_EQ(TModule::FromInstance(nullptr), nullptr);
}

TEST(Module, WhatIsNoModuleIsRefusedWithTheReason)
{
    const string text = GetStartDirectory() + "no_module.sim";
    ASSERT_TRUE(ReplaceFile(text, "no module", 9));
    const string cut = GetStartDirectory() + "cut.sim";
    const auto whole = ReadWholeFile(GetStartDirectory() + "Data/sample_module.sim");
    ASSERT_TRUE(!whole.empty() && ReplaceFile(cut, whole.data(), 9000));
    for (const bool loadNow : {false, true}) {
        for (const char* name : {"no_module.sim", "cut.sim", "missing.sim"}) {
            try {
                TModule module(name, loadNow);
                ADD_FAILURE() << name;
            } catch (const TXInvalidModule& failure) {
                EXPECT_NE(failure.why().find(name), string::npos) << failure.why();
            }
            const TModule empty(name, loadNow, false);
            EXPECT_FALSE(empty.IsLoaded());
            EXPECT_EQ(empty.LoadText(15), "");
            EXPECT_EQ(empty.GetInstance(), nullptr);
        }
    }
    std::remove(text.c_str());
    std::remove(cut.c_str());
}

TEST(Module, TheProgramIsAModuleToo)
{
    static const int inside = 0;
    EXPECT_EQ(TModule::Program().GetFileName(), GetStartDirectory() + "modules_test");
    EXPECT_EQ(TModule::Containing(&inside)->GetInstance(), TModule::Program().GetInstance());
    EXPECT_EQ(TModule::Program().LoadText(15), "");
}
