#pragma once

#include "engine/math/Color.h"
#include "engine/motion/Motion.h"
#include "game/Engine.h"

/// Stars that twinkle, each time it is shown at other places: `mini-sky`.
class StarSky : public Component {
public:
    FIELDS(StarSky, bgStarColor)

protected:
    void onEnable() override;
    void onDisable() override;

private:
    std::vector<Color> bgStarColor;
    std::vector<Motion> _twinkles;
};
