#pragma once

#include "qlmsmlib/catalogue.h"
#include "quarion/data_files.h"

#include <memory>

class TMDISimulationManager;

// What the nodes of the content tree work with. To be set before a tree is built.
struct TContentContext {
    std::shared_ptr<const TDataFilesList> dataFiles;
    std::shared_ptr<const TSimulationsList> simulations;
    TMDISimulationManager* client = nullptr; // null once it is gone
};

TContentContext& ContentContext();
