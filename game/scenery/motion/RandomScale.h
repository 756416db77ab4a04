#pragma once

#include "game/Engine.h"

struct RandScaleWeight {
    float scale = 1, weight = 0;
    FIELDS(RandScaleWeight, scale, weight)
};

/// Has one of several sizes each time it is shown.
class RandomScale : public Component {
public:
    FIELDS(RandomScale, _randScales)

    float ScaleFor(float draw) const;

private:
    void onEnable() override;

    std::vector<RandScaleWeight> _randScales;
};
