#pragma once

#include "game/shell/ContentsScene.h"

/// Boots the game, then opens its world.
class LoadingScene : public ContentsScene {
public:
    FIELDS(LoadingScene)

private:
    void onStart() override;
};
