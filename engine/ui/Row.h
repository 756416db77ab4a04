#pragma once

#include "engine/ui/LineLayout.h"

namespace engine {

/// Children side by side, the first on the left.
class Row : public LineLayout {
public:
    FIELDS(Row)
    Row()
        : LineLayout(Axis::X) {}
};

} // namespace engine
