#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Fields.h"
#include "engine/math/Color.h"

namespace engine {

// Looks that content/styles.xml gives names to. All lengths are units of the screen.

struct Stroke {
    float width = 0;
    Color color;
    FIELDS(Stroke, width, color)
};

struct Gradient {
    Color top = transparent, bottom = transparent;
    FIELDS(Gradient, top, bottom)
};

struct Shadow {
    float drop = 0, blur = 0; ///< how far below it lies, and how far it fades out
    Color color = transparent;
    FIELDS(Shadow, drop, blur, color)
};

/// Of a rounded box.
struct PanelStyle {
    static std::shared_ptr<const PanelStyle> load(const std::string& name);

    std::string name;
    Gradient fill;
    Vec4 radius;   ///< of its corners: top left, top right, bottom right, bottom left
    Stroke border; ///< inside the box; with a negative width outside, as the dark around what a finger points out
    Stroke edge;   ///< its thick side, seen below it
    Shadow shadow;
    FIELDS(PanelStyle, name, fill, radius, border, edge, shadow)
};

/// Of letters.
struct TextStyle {
    static std::shared_ptr<const TextStyle> load(const std::string& name);

    std::string name;
    float size = 24;
    bool bold = true;
    Color color{0.353f, 0.275f, 0.212f, 1};
    Stroke outline;
    Shadow shadow;
    FIELDS(TextStyle, name, size, bold, color, outline, shadow)
};

} // namespace engine
