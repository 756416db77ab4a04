#pragma once

#include "engine/motion/Clip.h"
#include "engine/object/Component.h"
#include "engine/render/Surroundings.h"

namespace engine {

class RenderTarget;
struct Sprite;

/// Makes pictures of models, all in one light and from one side. Its template is called after an atlas:
/// with `portraits/deco.xml`, the sprite "deco/bench" shows the template `bench`.
class PortraitStudio : public Component {
public:
    FIELDS(PortraitStudio, view, sun, sunColor, surroundings, margin, frame, pixels, clip)

    Vec3 view, sun; ///< how the camera and the light are turned against its object, in degrees
    Color sunColor;
    Surroundings surroundings;
    float margin = 0.03f; ///< of the picture, on each side
    float frame = 0;      ///< above 0 it shows a square of that size around the middle, whatever the model is
    int pixels = 256;     ///< of the sides of its sprites
    Asset<Clip> clip;     ///< at whose beginning they are taken; without one as the models stand

    /// None when there is no such studio or model. The model is not read before the sprite is first seen.
    static std::shared_ptr<const Sprite> sprite(std::string_view atlas, std::string_view model);
    /// A square of that many pixels to each side, which what is shown of the model fills; none when nothing is. The
    /// model need not be active. It lasts until the next one is taken.
    std::shared_ptr<const RenderTarget> take(const Object& model, int pixels) const;
    /// Gives back what taking them needs.
    static void endFrame();
};

} // namespace engine
