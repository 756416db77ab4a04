#pragma once

#include "game/framework/loop/GameController.h"

class LandmarkElement;

/// The landmarks that the player builds and levels.
class LandmarkController : public GameController<LandmarkController> {
public:
    FIELDS(LandmarkController)

    /// Shows the player one that has just been built, or has reached another level.
    static void ShowResult(std::shared_ptr<LandmarkElement> landmark, Ref<Object> targetViewPivot, bool isLevelUp);
};
