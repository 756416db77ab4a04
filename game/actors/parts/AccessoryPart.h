#pragma once

#include "game/actors/parts/AttachPart.h"

/// What the player has put on a traveler. An instant one is worn over that, for a while.
class AccessoryPart : public AttachPart {
public:
    FIELDS(AccessoryPart, isInstantAccessoryPart, despawnTime)

    bool isInstantAccessoryPart = false;
    float despawnTime = 0; ///< game seconds

    void Init(int accessoryId) { _accessoryId = accessoryId; }
    int AccessoryId() const { return _accessoryId; }
    bool _IsCustomPart() const { return pivot == AttachPivotType::Custom1; }

    void AttachActor(BaseActor& actor, bool playAnimation = false, bool isInstant = false) override;
    using AttachPart::Despawn;
    void Despawn() override;

private:
    int _accessoryId = 0;
    Routine _expiry;
};
