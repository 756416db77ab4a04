#pragma once

#include "engine/object/Hold.h"
#include "game/Engine.h"

class RandRotationMovement;

/// From where the night is seen during the search in the dark. The camera looks along its -y.
class MiniGameDarkSpot : public Component {
public:
    FIELDS(MiniGameDarkSpot, domeRotateChecker, rensRotateChecker)

    /// The clock of the day stands still meanwhile, or its next step would bring the day back.
    static Hold HoldNight();
    void FlyHere() const;
    void LetPropsTurn(bool turn);

private:
    Ref<RandRotationMovement> domeRotateChecker, rensRotateChecker;
};
