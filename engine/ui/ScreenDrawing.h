#pragma once

#include "engine/ui/Painter.h"

#include <array>

namespace engine {

/// Draws all canvases over the world. As long as nothing on them changes, this is a handful of calls.
class ScreenDrawing {
public:
    void frame();

private:
    /// What the elements around one do to it.
    struct Around {
        float screenScale;
        float alpha = 1;
        int order = 0;
        bool arranged = false; ///< by a layout
    };
    void paintAll();
    bool mayBeSeen(const Transform& place) const;
    void paint(const Object& object, Around around);

    Painter painter_;
    std::array<uint64_t, 4> painted_{}; ///< counts of changes when it was painted last
};

ScreenDrawing& screenDrawing();

} // namespace engine
