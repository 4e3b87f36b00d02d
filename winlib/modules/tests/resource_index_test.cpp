#include "winlib/modules/elf_section.h"
#include "winlib/modules/resource_index.h"
#include "winlib/modules/resource_types.h"
#include "winlib/modules/version_block.h"
#include "winlib/values/files.h"

#include <numeric>
#include <random>

#include <gtest/gtest.h>

namespace
{

const string samplePath = GetStartDirectory() + "Data/sample_module.sim";

void ReadEverything(const std::vector<std::uint8_t>& compiled)
{
    const TResourceIndex index(compiled);
    size_t sum = 0; // every byte handed out may be read
    for (const int type : {RT_STRING, RT_VERSION, 2000, 2002, 2008}) {
        for (const TResourceKey& id : index.IdsOf(TResourceKey::Of(type))) {
            const auto bytes = index.Find(TResourceKey::Of(type), id).value();
            sum += std::accumulate(bytes.begin(), bytes.end(), size_t{0});
        }
    }
    for (int id = 0; id < 48; ++id)
        sum += index.TextOf(id).size();
    if (const auto version = index.Find(TResourceKey::Of(RT_VERSION), TResourceKey::Of(1)))
        sum += FindVersionText(*version, "ProductName").size();
    EXPECT_LT(sum, 1u << 24);
}

} // namespace

// Damage is found by the sanitizers, under which this runs too.
TEST(ResourceIndex, DamageIsNeverReadBeyondTheEnd)
{
    const auto whole = ReadElfSection(samplePath, ".winres");
    ASSERT_TRUE(whole && !whole->empty());
    for (size_t size = 0; size < whole->size(); ++size)
        ReadEverything({whole->begin(), whole->begin() + static_cast<std::ptrdiff_t>(size)});

    std::mt19937 random(1);
    for (int round = 0; round < 5000; ++round) {
        auto damaged = *whole;
        for (int i = 0; i < 3; ++i)
            damaged[random() % damaged.size()] = static_cast<std::uint8_t>(random());
        ReadEverything(damaged);
    }
}

TEST(ResourceIndex, DamagedModuleFilesGiveNothing)
{
    const auto whole = ReadWholeFile(samplePath);
    const string path = GetStartDirectory() + "damaged.sim";
    std::mt19937 random(2);
    for (int round = 0; round < 300; ++round) {
        auto damaged = whole;
        if (round % 2 == 0)
            damaged.resize(random() % damaged.size());
        else
            damaged[random() % 64] = static_cast<std::uint8_t>(random()); // the header
        ASSERT_TRUE(ReplaceFile(path, damaged.data(), damaged.size()));
        const auto section = ReadElfSection(path, ".winres");
        EXPECT_LE(section ? section->size() : 0, damaged.size());
    }
    std::remove(path.c_str());
}

TEST(ResourceIndex, NamedOnesStandBeforeNumbers)
{
    EXPECT_LT(TResourceKey::Of(string("Ящик")), TResourceKey::Of(1));
    EXPECT_LT(TResourceKey::Of(string("A")), TResourceKey::Of(string("b")));
    EXPECT_LT(TResourceKey::Of(9), TResourceKey::Of(10));
}
