#pragma once

#include "engine/ui/Line.h"

namespace engine {

/// Children below each other, the first on top.
class Column : public Line {
public:
    FIELDS(Column)
    Column()
        : Line(Axis::Y) {}
};

} // namespace engine
