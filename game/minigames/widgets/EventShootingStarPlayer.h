#pragma once

#include "game/Engine.h"

/// Who walks to and fro below the stars, without a picture of its own: StarField shows it on a stage.
class EventShootingStarPlayer : public Component {
public:
    FIELDS(EventShootingStarPlayer, basketRectTr, moveSpeed)

    void Init(float x, float y, float minX, float maxX);
    float ChangeDir(); ///< above 0 when it now walks to the left
    bool IsGoingLeft() const { return _moveDir > 0; }
    void DoMove(float dt);
    bool CheckBasketOverlap(const Transform& star) const;
    /// Lets it blink for a second, in which it neither walks nor catches.
    void DoHitAction() { _hitSeconds = 1; }
    void EndGame();

private:
    Ref<Object> basketRectTr;
    float moveSpeed = 1;

    float _minX = 0, _maxX = 0, _moveDir = 1, _hitSeconds = 0;
};
