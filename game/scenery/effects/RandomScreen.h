#pragma once

#include "engine/render/Billboard.h"
#include "game/Engine.h"

/// Shows one of its pictures after another on the billboard of its object.
class RandomScreen : public Component {
public:
    FIELDS(RandomScreen, basicPictures, oneScreenTime)

    std::vector<Asset<Sprite>> basicPictures;
    int oneScreenTime = 5; ///< seconds

private:
    void onEnable() override { _CoShow(); }
    Routine _CoShow();
};
