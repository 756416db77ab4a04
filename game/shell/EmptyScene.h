#pragma once

#include "game/framework/scene/ContentsScene.h"

/// The way from one world to the next: frees what only the last one used.
class EmptyScene : public ContentsScene {
public:
    FIELDS(EmptyScene)

private:
    void onStart() override;
    Routine _CoResourceRelease();
};
