#pragma once

namespace engine {

/// Draws all canvases over the world. As long as nothing on them changes, this is a handful of calls.
class ScreenDrawing {
public:
    void frame();

private:
    int fonts_ = 0; ///< their changes when it was drawn last
    unsigned driverStarts_ = 0;
};

ScreenDrawing& screenDrawing();

} // namespace engine
