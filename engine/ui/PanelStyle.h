#pragma once

#include "engine/fields/Fields.h"
#include "engine/math/Color.h"

namespace engine {

/// How a rounded box looks. All lengths are units of the screen.
struct PanelStyle {
    struct Fill {
        Color top, bottom;
        FIELDS(Fill, top, bottom)
    };
    struct Border { ///< inside the box
        float width = 0;
        Color color;
        FIELDS(Border, width, color)
    };
    struct Edge { ///< the thick side of the box, seen below it
        float height = 0;
        Color color;
        FIELDS(Edge, height, color)
    };
    struct Shadow {
        float drop = 0, blur = 0;
        Color color;
        FIELDS(Shadow, drop, blur, color)
    };

    Fill fill;
    Vec4 radius; ///< top left, top right, bottom right, bottom left
    Border border;
    Edge edge;
    Shadow shadow;
    FIELDS(PanelStyle, fill, radius, border, edge, shadow)
};

} // namespace engine
