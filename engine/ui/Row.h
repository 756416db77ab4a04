#pragma once

#include "engine/ui/Line.h"

namespace engine {

/// Children side by side, the first on the left.
class Row : public Line {
public:
    FIELDS(Row)
    Row()
        : Line(Axis::X) {}
};

} // namespace engine
