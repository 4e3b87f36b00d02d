#include "qlmsmlib/catalogue.h"

#include "qlmislib/environment.h"
#include "qlmislib/resources.h"
#include "qlmsmlib/cache_file.h"
#include "qlmsmlib/simulation_class.h"
#include "winlib/modules/profile.h"
#include "winlib/values/files.h"
#include "winlib/window/desktop.h"

#include <algorithm>
#include <filesystem>

namespace
{

// What is read from the cache, in characters.
constexpr size_t longestFileName = 20;
constexpr size_t longestTitle = 100;
constexpr size_t longestSimId = 65;

struct TStamp {
    std::uint16_t date = 0;
    std::uint16_t time = 0;
    auto operator<=>(const TStamp&) const = default;
};

TRegistryKey& Numbered(TRegistryKey& key, const char* name, int number)
{
    return *key.GetKey(name + std::to_string(number));
}

// As many as the tree can hold, whatever it claims.
int CountIn(TRegistryKey& key, const char* name)
{
    return std::min(key.GetKey(name)->GetNumber(), static_cast<int>(key.children.size()));
}

} // namespace

TSimulationsList::TItem::TItem(const string& file, int index, const string& title, int iconIndex,
                               const string& simId)
    : fileName_(file), index_(index), iconIndex_(iconIndex), title_(title), simId_(simId)
{
}

TSimulationsList::TItem::TItem(const string& file, int index, const string& title,
                               std::unique_ptr<TIcon> icon, const string& simId)
    : fileName_(file), index_(index), icon_(std::move(icon)), iconIndex_(-1), title_(title), simId_(simId)
{
}

TIcon* TSimulationsList::TItem::GetIcon() const
{
    if (!icon_ && iconIndex_ >= 0)
        icon_ = TModule(TEnvironment::GetStartPath() + fileName_, false, false).LoadIconAt(iconIndex_);
    return icon_.get();
}

TSimulationsList::TSimulationsList(bool fill)
{
    if (fill)
        Update(false);
}

TSimulationsList::~TSimulationsList() = default;

std::unique_ptr<TSimulationsList> TSimulationsList::Build()
{
    auto list = std::make_unique<TSimulationsList>(false);
    try {
        list->Update(false);
    } catch (const xmsg&) {
        list->Update(true);
    }
    return list;
}

void TSimulationsList::Update(bool rebuild)
{
    items_.clear();
    const string cacheFile = TEnvironment::GetCacheIniFullName();
    if (rebuild) {
        std::error_code failure;
        std::filesystem::remove(FindStoredFile(cacheFile), failure);
        if (!FindStoredFile(cacheFile).empty()) { // no right to write there: it stays as it is
            TRegistryKey root;
            return ScanPlugins(root);
        }
    }
    const TProfile settings(TEnvironment::customIniSection, TEnvironment::GetDefaultIniFullName());
    const bool cacheMode = !rebuild && settings.GetInt(TEnvironment::cacheModeEntry) != 0;
    TFileRegistry root(cacheFile, cacheMode);
    if (cacheMode)
        ReadCache(root);
    else
        ScanPlugins(root);
}

void TSimulationsList::ReadCache(TRegistryKey& root)
{
    TRegistryKey& directory = *root.GetKey("directory");
    const int total = CountIn(directory, "simFilesTotal");
    for (int i = 0; i < total; ++i) {
        const string file = FirstChars(Numbered(directory, "simFile", i).value, longestFileName);
        GetSimFileInfoFromCache(file, *root.GetKey(file));
    }
}

// Plug-ins that are older than the core library may not fit it and are left out.
void TSimulationsList::ScanPlugins(TRegistryKey& root)
{
    TRegistryKey& directory = *root.GetKey("directory");
    const string& start = TEnvironment::GetStartPath();
    TStamp core;
    if (!GetFileStamp(start + "gliv.dll", core.date, core.time))
        throw xmsg("Can't find file GLIV.DLL!");
    const std::vector<string> files = ListFiles(start, TEnvironment::simExt);
    if (files.empty())
        return;
    int count = 0;
    for (const string& file : files) {
        TStamp stamp;
        if (!GetFileStamp(start + file, stamp.date, stamp.time) || stamp < core)
            continue;
        TRegistryKey& key = *root.GetKey(file);
        TRegistryKey& date = *key.GetKey("date");
        TRegistryKey& time = *key.GetKey("time");
        if (date.GetNumber() == stamp.date && time.GetNumber() == stamp.time) {
            GetSimFileInfoFromCache(file, key);
        } else {
            date.SetNumber(stamp.date);
            time.SetNumber(stamp.time);
            GetSimFileInfoFromSimFileAndSaveCache(file, key);
        }
        Numbered(directory, "simFile", count++).SetValue(file);
    }
    directory.GetKey("simFilesTotal")->SetNumber(count);
}

void TSimulationsList::GetSimFileInfoFromCache(const string& file, TRegistryKey& key)
{
    const int total = CountIn(key, "total");
    for (int i = 0; i < total; ++i) {
        const string title = FirstChars(Numbered(key, "title", i).value, longestTitle);
        const string simId = FirstChars(Numbered(key, "simId", i).value, longestSimId);
        Add(std::make_unique<TItem>(file, i, title, Numbered(key, "icon", i).GetNumber(), simId));
    }
}

// A plug-in that fails is not tried again until its file changes.
void TSimulationsList::GetSimFileInfoFromSimFileAndSaveCache(const string& file, TRegistryKey& key)
{
    try {
        TModule plugin(TEnvironment::GetStartPath() + file);
        const int total = TSimulationClass::GetSimulationsNum(&plugin);
        std::vector<int> ids;
        for (int i = 0; i < total; ++i)
            ids.push_back(TSimulationClass::GetSimulationResId(&plugin, i));
        key.GetKey("total")->SetNumber(total);
        for (int i = 0; i < total; ++i) {
            const string title = LoadStringA(ids[i], &plugin);
            const string simId = LoadSimId(ids[i], &plugin);
            // Icons stand in the file in the order of their numbers.
            const auto rank = std::count_if(ids.begin(), ids.end(), [&](int id) { return id < ids[i]; });
            Add(std::make_unique<TItem>(file, i, title, plugin.LoadIcon(ids[i]), simId));
            Numbered(key, "title", i).SetValue(title);
            Numbered(key, "simId", i).SetValue(simId);
            Numbered(key, "icon", i).SetNumber(static_cast<int>(rank));
        }
    } catch (const xmsg& failure) {
        MessageBox(GetActiveWindow(), failure.what(), ("Error at " + file).c_str(),
                   MB_OK | MB_ICONEXCLAMATION);
    }
}

void TSimulationsList::Add(std::unique_ptr<TItem> item)
{
    const auto after =
        std::upper_bound(items_.begin(), items_.end(), item->GetSimId(),
                         [](const string& simId, const auto& other) { return simId < other->GetSimId(); });
    items_.insert(after, std::move(item));
}

const TSimulationsList::TItem* TSimulationsList::operator[](const string& simId) const
{
    const auto found =
        std::lower_bound(items_.begin(), items_.end(), simId,
                         [](const auto& item, const string& wanted) { return item->GetSimId() < wanted; });
    return found != items_.end() && (*found)->GetSimId() == simId ? found->get() : nullptr;
}
