#pragma once

#include "engine/fields/ValueType.h"

#include <vector>

/// The type of the rows of each design table.
std::vector<const engine::ValueType*> rowTypes();

struct PlanFile {
    std::string path;
    const engine::ValueType* row;
};
/// What the server reads by itself.
std::vector<PlanFile> planFiles();
