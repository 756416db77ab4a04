#pragma once

#include "engine/ui/LineLayout.h"

namespace engine {

/// Children below each other, the first on top.
class Column : public LineLayout {
public:
    FIELDS(Column)
    Column()
        : LineLayout(Axis::Y) {}
};

} // namespace engine
