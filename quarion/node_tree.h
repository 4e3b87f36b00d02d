#pragma once

#include "quarion/node_description.h"

#include <memory>
#include <vector>

// A place in the content tree. Whoever needs one longer than the tree lives keeps it with shared_from_this;
// its children stay with it.
class TNodeReference : public std::enable_shared_from_this<TNodeReference>
{
public:
    using TType = TNodeRecord::TType;
    using TViewing = TNodeRecord::TViewing;

    explicit TNodeReference(std::shared_ptr<TNodeDescription> description = nullptr,
                            TType type = TNodeRecord::Section, TViewing viewing = TNodeRecord::Listed);
    ~TNodeReference();

    void AddChild(std::shared_ptr<TNodeReference> child);
    int GetChilds() const { return static_cast<int>(children_.size()); }
    bool HasChilds() const { return !children_.empty(); }
    TNodeReference* GetChild(int index) const { return children_[index].get(); }
    TNodeReference* GetLastChild() const { return children_.empty() ? nullptr : children_.back().get(); }
    TNodeReference* FindChild(TType type) const; // the first one; null when there is none

    const std::shared_ptr<TNodeDescription>& GetDescription() const { return description_; }
    TNodeReference* GetParent() const { return parent_; } // null for the root
    TViewing GetView() const { return viewing_; }

    bool Activate() { return description_->Activate(*this); }

private:
    std::shared_ptr<TNodeDescription> description_; // null for the root
    TNodeReference* parent_ = nullptr;
    TType type_;
    TViewing viewing_;
    std::vector<std::shared_ptr<TNodeReference>> children_;
};

// The content: sections, simulations and what belongs to them, read from the hierarchy file.
class TTreeOfNodes
{
public:
    explicit TTreeOfNodes(const char* path); // a missing file is told in a box
    TNodeReference* GetRoot() const { return root_.get(); }

private:
    void MakeTree(const char* path);
    std::shared_ptr<TNodeReference> root_;
};
