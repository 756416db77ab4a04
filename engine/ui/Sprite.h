#pragma once

#include "engine/object/Transform.h"

#include <memory>
#include <string>

namespace engine {

class Texture;

/// A picture, mostly one of many in an atlas. Asset<Sprite>::find("lobby/money_gold") finds it, in any letter case.
struct Sprite {
    static std::shared_ptr<const Sprite> load(const std::string& path);

    std::shared_ptr<const Texture> texture;
    Area part;                                      ///< of the texture, from 0 to 1
    Vec2 size;                                      ///< in units of the screen
    float left = 0, bottom = 0, right = 0, top = 0; ///< borders that keep their width when it is stretched
};

} // namespace engine
