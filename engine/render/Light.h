#pragma once

#include "engine/math/Color.h"
#include "engine/object/Object.h"

namespace engine {

ENUM(LightKind, Sun, Lamp)

/// A light on its object. The sun shines along +z, and the first one running casts the shadows; a lamp shines around
/// itself. A camera is lit by the lights on the layers it draws.
class Light : public Component {
public:
    FIELDS(Light, kind, color, intensity, range, shadows)

    LightKind kind = LightKind::Sun;
    Color color;
    float intensity = 1;
    float range = 5;   ///< how far a lamp reaches
    float shadows = 1; ///< how dark those of the sun are, 0 for none

protected:
    void onEnable() override;
    void onDisable() override;
};

} // namespace engine
