#pragma once

#include "engine/object/Object.h"

#include <optional>

namespace engine {

/// What a template says about the place of an element in the layout around it. Without it a text gets the size of its
/// lines, a layout that of its content, and anything else keeps its own.
class Sizing : public Component {
public:
    FIELDS(Sizing, width, height, minWidth, minHeight, maxWidth, grow, apart)

    std::optional<float> width, height, minWidth, minHeight, maxWidth;
    float grow = 0;     ///< its share of what a row or column has left over
    bool apart = false; ///< no part of the layout: it stands where its anchors say
};

} // namespace engine
