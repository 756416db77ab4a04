#pragma once

#include "game/Engine.h"

ENUM(Event_ShootingStarType, Normal, Trash, Item)

/// A star, a piece of trash or an item on its way down: `falling-star`. Its owner moves it, sixty times a second.
class EventShootingStar : public Component {
public:
    FIELDS(EventShootingStar, normalStar, trashStar, itemStar)

    void Init(Event_ShootingStarType type, Vec2 start, float endY, float speed);
    Event_ShootingStarType GetStarType() const { return _type; }
    bool DoMove(float dt); ///< true when it has arrived
    void Remove(Callback<void()> gone);

private:
    Ref<Object> normalStar, trashStar, itemStar;

    Event_ShootingStarType _type{};
    float _endY = 0, _speed = 0, _moveSpeed = 1;
};
