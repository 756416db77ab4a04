#pragma once

#include "game/Engine.h"

class RandRotationMovement;

/// From where the night is seen during the search in the dark. The camera looks along its -y.
class MiniGameDarkSpot : public Component {
public:
    FIELDS(MiniGameDarkSpot, domeRotateChecker, rensRotateChecker)

    void FlyHere() const;
    void LetPropsTurn(bool turn);

private:
    Ref<RandRotationMovement> domeRotateChecker, rensRotateChecker;
};
