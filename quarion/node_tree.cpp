#include "quarion/node_tree.h"

#include "quarion/association_array.h"
#include "quarion/nodes.h"
#include "quarion/record_reader.h"
#include "quarion/reports.h"
#include "quarion/resources.h"
#include "winlib/modules/module.h"
#include "winlib/values/files.h"

#include <algorithm>
#include <utility>

TNodeReference::TNodeReference(std::shared_ptr<TNodeDescription> description, TType type, TViewing viewing)
    : description_(std::move(description)), type_(type), viewing_(viewing)
{
}

// Without recursion: a damaged file may make the tree as deep as it is long.
TNodeReference::~TNodeReference()
{
    std::vector<std::shared_ptr<TNodeReference>> orphans = std::move(children_);
    while (!orphans.empty()) {
        const std::shared_ptr<TNodeReference> orphan = std::move(orphans.back());
        orphans.pop_back();
        orphan->parent_ = nullptr;
        if (orphan.use_count() == 1)
            std::ranges::move(std::exchange(orphan->children_, {}), std::back_inserter(orphans));
    }
}

void TNodeReference::AddChild(std::shared_ptr<TNodeReference> child)
{
    child->parent_ = this;
    children_.push_back(std::move(child));
}

TNodeReference* TNodeReference::FindChild(TType type) const
{
    for (const auto& child : children_)
        if (child->type_ == type)
            return child.get();
    return nullptr;
}

// Null for a type that there isn't.
static std::shared_ptr<TNodeDescription> MakeDescription(const TNodeRecord& record)
{
    switch (record.type) {
    case TNodeRecord::Section:
        return std::make_shared<TSectionNode>();
    case TNodeRecord::Simulation:
        return std::make_shared<TSimulationNode>(TModule::Program().LoadText(record.param2));
    case TNodeRecord::Movie:
        return std::make_shared<TMovieNode>(record.param1);
    case TNodeRecord::Sound:
        return std::make_shared<TSoundNode>(record.param1);
    case TNodeRecord::Exercise:
        return std::make_shared<TProblemNode>(record.param1, record.param2);
    case TNodeRecord::Explanation:
        return std::make_shared<TExplainNode>(record.param1, record.param2);
    default:
        return nullptr;
    }
}

TTreeOfNodes::TTreeOfNodes(const char* path)
{
    MakeTree(path);
}

// A record that makes no sense is left out; the rest of the tree is still of use.
void TTreeOfNodes::MakeTree(const char* path)
{
    root_ = std::make_shared<TNodeReference>();
    bool found = false;
    const std::vector<std::uint8_t> file = ReadWholeFile(path, &found);
    if (!found)
        return ReportError(TEXT_NOHIERARCHY);

    TAssociationArray<TNodeReference*> places;
    places.Add(root_.get(), 0); // also for records with an unknown parent
    std::span<const std::uint8_t> rest(file);
    for (TNodeRecord record; ReadFileRecord(rest, record);) {
        std::shared_ptr<TNodeDescription> description;
        if (record.type == TNodeRecord::Link)
            description = places[record.param2]->GetDescription();
        else if ((description = MakeDescription(record)))
            description->ProcessRecord(record);
        if (!description)
            continue;
        TNodeReference& parent = *places[record.parentKey];
        auto place = std::make_shared<TNodeReference>(std::move(description),
                                                      static_cast<TNodeReference::TType>(record.type),
                                                      static_cast<TNodeReference::TViewing>(record.viewing));
        places.Add(place.get(), record.key);
        parent.AddChild(std::move(place));
    }
}
