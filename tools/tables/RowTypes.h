#pragma once

#include "engine/fields/ValueType.h"

#include <vector>

/// The type of the rows of each design table.
std::vector<const engine::ValueType*> rowTypes();
