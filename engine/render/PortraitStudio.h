#pragma once

#include "engine/object/Component.h"
#include "engine/render/Picture.h"
#include "engine/render/Surroundings.h"

namespace engine {

struct Sprite;

/// Makes pictures of models, all in one light and from one side. Its template is called after an atlas:
/// with `portraits/deco.xml`, the sprite "deco/bench" shows the template `bench`.
class PortraitStudio : public Component {
public:
    FIELDS(PortraitStudio, view, sun, sunColor, surroundings, margin)

    Vec3 view, sun; ///< how the camera and the light are turned against its object, in degrees
    Color sunColor;
    Surroundings surroundings;
    float margin = 0.03f; ///< of the picture, on each side

    /// None when there is no such studio or model. Neither is read before the sprite is first seen.
    static std::shared_ptr<const Sprite> sprite(std::string_view atlas, std::string_view model);
    /// A square that what is shown of the model fills. The model need not be active.
    Picture take(const Object& model, int pixels) const;
};

} // namespace engine
