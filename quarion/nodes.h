#pragma once

#include "qlmsmlib/catalogue.h"
#include "quarion/node_description.h"

#include <memory>

// The kinds of nodes that the content tree has.

class TSectionNode : public TNodeDescription
{
public:
    TSectionNode();
    bool Activate(TNodeReference&) override { return true; }
};

// Opens a simulation in a frame of its own.
class TSimulationNode : public TNodeDescription
{
public:
    explicit TSimulationNode(const string& simId);
    bool Activate(TNodeReference& link) override;

protected:
    void SetDefaultIcon() override;
    void SetDefaultTitle() override;

private:
    string simId_;
    std::shared_ptr<const TSimulationsList::TItem> item_; // null: not installed
};

// Opens a film with the desktop's player.
class TMovieNode : public TNodeDescription
{
public:
    explicit TMovieNode(long fileId);
    void ProcessRecord(const TNodeRecord& record) override;
    bool Activate(TNodeReference&) override;

protected:
    void SetDefaultTitle() override { title_ = path_; }

private:
    string path_;
};

class TSoundNode : public TNodeDescription
{
public:
    explicit TSoundNode(long fileId);
    bool Activate(TNodeReference&) override;

private:
    string path_;
};

// Opens a topic of a help file.
class TExplainNode : public TNodeDescription
{
public:
    TExplainNode(long fileId, long topic);
    ~TExplainNode() override; // closes the help, which may hold the file
    bool Activate(TNodeReference&) override;

private:
    string path_;
    long topic_;
};

// Opens an exercise.
class TProblemNode : public TNodeDescription
{
public:
    TProblemNode(long fileId, long entryId);
    bool Activate(TNodeReference&) override;

private:
    long fileId_;
    long entryId_;
};
