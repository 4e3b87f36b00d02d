#pragma once

#include "winlib/draw/objects.h"
#include "winlib/values/text.h"

#include <memory>
#include <vector>

struct TRegistryKey;

// The installed simulations: one item per simulation of every plug-in in the start directory. What was
// learned of them is kept in the cache file, and a plug-in is loaded again only when its file has changed.
class TSimulationsList
{
public:
    class TItem
    {
    public:
        TItem(const string& file, int index, const string& title, int iconIndex, const string& simId);
        TItem(const string& file, int index, const string& title, std::unique_ptr<TIcon> icon,
              const string& simId);

        const string& GetFileName() const { return fileName_; }
        int GetNo() const { return index_; } // within the plug-in
        const string& GetTitle() const { return title_; }
        const string& GetSimId() const { return simId_; }
        // Read from the plug-in's file at the first call; null when that has none.
        TIcon* GetIcon() const;

    private:
        string fileName_;
        int index_;
        mutable std::unique_ptr<TIcon> icon_;
        int iconIndex_; // among the file's icons; −1: the item was given one
        string title_;
        string simId_;
    };

    explicit TSimulationsList(bool fill);
    ~TSimulationsList();

    // The usual way: a damaged cache is made anew. Throws xmsg when the core library is missing.
    static std::unique_ptr<TSimulationsList> Build();

    // `rebuild` forgets the cache first. Throws xmsg when the core library is missing or the cache is
    // damaged.
    void Update(bool rebuild);

    const TItem* operator[](const string& simId) const; // null when there is none
    int GetCount() const { return static_cast<int>(items_.size()); }
    const TItem& GetItem(int index) const { return *items_[index]; } // sorted by SIMID

private:
    void ReadCache(TRegistryKey& root);
    void ScanPlugins(TRegistryKey& root);
    void GetSimFileInfoFromCache(const string& file, TRegistryKey& key);
    void GetSimFileInfoFromSimFileAndSaveCache(const string& file, TRegistryKey& key);
    void Add(std::unique_ptr<TItem> item);
    std::vector<std::unique_ptr<TItem>> items_;
};
