#pragma once

#include "game/framework/scene/ContentsScene.h"

class Bootstrap;

/// Boots the game, then opens its world.
class LoadingScene : public ContentsScene {
public:
    FIELDS(LoadingScene, bootstrap)

private:
    void onStart() override;

    Ref<Bootstrap> bootstrap;
};
