/*
 * Declares the product slot for tokens, which keeps an actor key so that its owner can find it
 * again.
 */
#pragma once

#include "game/travelers/icons/WorldIconProductSlot.h"

class WorldIconTokenSlot : public WorldIconProductSlot {
public:
    FIELDS(WorldIconTokenSlot)

    void Init(const WorldIcon::TokenIconInfo& info);
    int ActorKey() const { return _actorKey; }

private:
    void _Acquire(Object& target, int scale) override;
    void _ShowTouch(Vec3 position, int scale) override;

    int _actorKey = 0;
};
