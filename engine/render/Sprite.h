#pragma once

#include "engine/object/Transform.h"

#include <memory>
#include <string>

namespace engine {

class Texture;

/// A picture, mostly one of many in an atlas. Asset<Sprite>::find("lobby/money_gold") finds it, in any letter case.
struct Sprite {
    /// None when there is neither an atlas with it, a picture file of that path nor a model for a PortraitStudio.
    static std::shared_ptr<const Sprite> load(const std::string& path);

    std::shared_ptr<const Texture> texture; ///< its colours are multiplied by their alpha
    Area part;                              ///< of the texture, from 0 to 1
    Vec2 size;                              ///< in units of the screen
};

} // namespace engine
