#pragma once

#include "engine/fields/Name.h"
#include "game/framework/loop/GameRoutine.h"

class AnimatedObject;

/// Sets a prop going every so many game seconds, with nobody there.
class SendTriggerSelfBehavior : public GameRoutine<> {
public:
    FIELDS(SendTriggerSelfBehavior, targetAnimatedObject, trigger, loopTime)

    Ref<AnimatedObject> targetAnimatedObject;
    Name trigger;
    float loopTime = 0;

    void Execute(float fElapsed) override;

private:
    float _passedTime = 0;
};
