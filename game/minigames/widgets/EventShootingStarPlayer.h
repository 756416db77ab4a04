#pragma once

#include "game/Engine.h"

/// Walks with a basket until it is turned, and waits at the edges: `basket-walker`. Its owner moves it, sixty times a
/// second.
class EventShootingStarPlayer : public Component {
public:
    FIELDS(EventShootingStarPlayer, basketRectTr, walkRectTr, walkImgObj, endGamePlayerRectTr, moveSpeed,
           walkAniMoveTime)

    void Init(float x, float y, float minX, float maxX);
    float ChangeDir(); ///< above 0 when it now walks to the left
    bool IsGoingLeft() const { return _moveDir > 0; }
    void DoMove(float dt);
    bool CheckBasketOverlap(const Transform& star) const;
    /// It blinks for a second, and neither walks nor catches.
    void DoHitAction() { _hitSeconds = 1; }
    void EndGame();

private:
    void _ShowFrame(int frame);

    Ref<Object> basketRectTr, walkRectTr, endGamePlayerRectTr;
    std::vector<Ref<Object>> walkImgObj;
    float moveSpeed = 1, walkAniMoveTime = 0.5f;

    float _minX = 0, _maxX = 0, _moveDir = 1, _walkedSeconds = 0, _hitSeconds = 0;
};
