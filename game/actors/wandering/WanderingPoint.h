#pragma once

#include "game/actors/ActorTypes.h"
#include "game/state/records/LocalWanderingPoint.h"

class WanderingArea;

/// A place where one wandering actor may stop. Its area must not move once it has points.
class WanderingPoint : public LocalWanderingPoint {
public:
    WanderingPoint(const WanderingArea& owner, int id, Vec3 worldPosition);

    Vec3 GetWorldPosition() const { return _cachedWorldPoint; }
    int GroupId() const { return _groupId; }
    const Ref<BaseActor>& Reserved() const { return _reserved; }
    void SetReserve(Ref<BaseActor> actor) { _reserved = actor; }

private:
    Vec3 _cachedWorldPoint;
    int _groupId;
    Ref<BaseActor> _reserved;
};
