#pragma once

#include "engine/fields/Name.h"
#include "game/Engine.h"

/// A prop that spots set going: with the Animator on its object, or else with its tweens of that id.
class AnimatedObject : public Component {
public:
    FIELDS(AnimatedObject)

    void SetTrigger(Name trigger);
};
