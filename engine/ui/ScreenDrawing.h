#pragma once

#include "engine/object/Ref.h"

#include <memory>
#include <vector>

namespace engine {

class Object;
class Texture;

/// Draws all canvases over the world. As long as nothing on them changes, this is a handful of calls.
class ScreenDrawing {
public:
    void frame();
    /// Makes the pictures of a screen that will be seen soon, in the time that frames leave. Its template will do.
    void prepare(const Object& screen);
    /// What appears by itself has its pictures from the start, or it would be an empty card for some frames.
    void showWhole(Object& element);
    /// Whoever comes back to it after a long time finds all its pictures, or they would come one by one.
    void keep(Object& screen);

private:
    void useKept();

    std::vector<Ref<Object>> whole_;                   ///< in the next frame
    std::vector<Ref<Object>> kept_;                    ///< by the driver
    int minute_ = 0;                                   ///< in which their pictures were last used
    std::vector<std::shared_ptr<const Texture>> soon_; ///< those still to be made ahead
    int fonts_ = 0;                                    ///< their changes when it was drawn last
    unsigned driverStarts_ = 0;
};

ScreenDrawing& screenDrawing();

} // namespace engine
