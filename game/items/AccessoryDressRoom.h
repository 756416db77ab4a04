#pragma once

#include "engine/fields/Found.h"
#include "game/Engine.h"
#include "game/data/Enumerations.h"

class AccessoryElement;
class AccessoryPart;
namespace Pebblestone::Actor {
class BaseActor;
}

/// Puts accessories on the travelers in the world. One of them at a time stands in the room, and tries things on.
class AccessoryDressRoom {
public:
    /// Where travelers wear what the player gives them, in the order of the screens' tabs.
    static constexpr AttachPivotType SLOTS[]{AttachPivotType::Head, AttachPivotType::Neck, AttachPivotType::Back,
                                             AttachPivotType::Eye, AttachPivotType::Custom1};

    /// Makes its model, ready to be hung on somebody.
    static AccessoryPart& MakePart(const AccessoryElement& item);

    /// Shows what a traveler wears by its record.
    void ActorAttachParts(Pebblestone::Actor::BaseActor& actor, const AccessoryElement& item) {
        AttachAccessory(actor, item, false);
    }

    void SetActor(int actorId);
    /// The traveler leaves with what it really wears.
    void ReleaseActor();
    int SelectActorId() const { return _actorId; }
    Found<AccessoryElement> GetEquipAccessoryItem(AttachPivotType partsType) const;

    void PreviewEquipAccessory(int accId);
    /// Puts it on the traveler. Without a spare copy, or while the slot is closed, it is only tried on.
    void EquipAccessory(int accId);
    void UnEquipAccessory(int accId);
    /// Takes off what was only tried on there.
    void ReturnEquipAcc(AttachPivotType partsType);

private:
    static void AttachAccessory(Pebblestone::Actor::BaseActor& actor, const AccessoryElement& item, bool playAnimation);
    Ref<Pebblestone::Actor::BaseActor> Actor() const;

    int _actorId = 0; ///< 0: the room is empty
};
