#pragma once

#include "game/framework/loop/GameController.h"

/// What turns up in the world for a moment.
class EnvironmentObjectController : public GameController<EnvironmentObjectController> {
public:
    FIELDS(EnvironmentObjectController)

    void LandMarkLevelUpEffect(Vec3 position);

private:
    Routine _CoLevelUpEffect();

    Ref<Object> _landmarkLevelEffect;
    Routine _levelUpEffect;
};
