/*
 * Keeps the models hung on an actor apart from what the traveler's record says it wears. Trying on
 * changes only the actor, while equipping and unequipping also change the record and send a
 * message. The shared _actorId picks both the actor and the record, so SetActor comes before
 * previewing or equipping, and ReturnEquipAcc goes by the record to undo a try-on.
 */
#include "game/items/AccessoryDressRoom.h"

#include "game/actors/BaseActor.h"
#include "game/actors/parts/AccessoryPart.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/framework/MessageSender.h"
#include "game/framework/ResourceManager.h"
#include "game/items/InventoryController.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"

using Pebblestone::Actor::BaseActor;

static Found<AccessoryElement> accessoryOf(int id) { return InventoryController::Instance()->GetAccessoryItem(id); }

Ref<BaseActor> AccessoryDressRoom::Actor() const {
    auto travelers = TravelerController::Instance();
    return travelers ? travelers->GetActor(_actorId) : nullptr;
}

AccessoryPart& AccessoryDressRoom::MakePart(const AccessoryElement& item) {
    AccessoryPart& part = Object::make("accessory").add<AccessoryPart>();
    part.pivot = item.PartsType();
    part.Init(item.Id());
    // When the asset doesn't load, the part is still returned, only without a model under it.
    if (auto model =
            ResourceManager::LoadAsset<Template>(item.TableData()->parts_asset_bundle, item.TableData()->prefab))
        model->make(&part.object());
    return part;
}

void AccessoryDressRoom::AttachAccessory(BaseActor& actor, const AccessoryElement& item, bool playAnimation) {
    auto shown = actor.GetAccessoryPart(item.PartsType());
    // An actor that already shows this id is left alone; otherwise each repeated call would make
    // another object.
    if (!shown || shown->AccessoryId() != item.Id()) MakePart(item).AttachActor(actor, playAnimation);
}

void AccessoryDressRoom::SetActor(int actorId) {
    if (actorId == _actorId) return;
    // The old traveler is restored while _actorId still names it. After the change, ReturnEquipAcc
    // would work on the new one.
    ReleaseActor();
    _actorId = actorId;
}

void AccessoryDressRoom::ReleaseActor() {
    for (AttachPivotType slot : SLOTS) ReturnEquipAcc(slot);
    _actorId = 0;
}

Found<AccessoryElement> AccessoryDressRoom::GetEquipAccessoryItem(AttachPivotType partsType) const {
    auto traveler = LocalUserInfo::Instance()->GetLocalTravelerData(_actorId);
    return traveler ? accessoryOf(traveler->GetAccId(partsType)) : nullptr;
}

void AccessoryDressRoom::PreviewEquipAccessory(int accId) {
    auto accessory = accessoryOf(accId);
    if (auto actor = Actor(); actor && accessory)
        AttachAccessory(*actor, *accessory, _actorId < DefsValue::ConstantValue::CHECK_EPIC_ID);
}

void AccessoryDressRoom::EquipAccessory(int accId) {
    auto accessory = accessoryOf(accId);
    auto traveler = LocalUserInfo::Instance()->GetLocalTravelerData(_actorId);
    if (!accessory || !traveler) return;
    if (auto actor = Actor()) AttachAccessory(*actor, *accessory, false);
    // Equip doesn't look at the count itself, so an item with no spare copy has to stop here.
    if (accessory->Count() < 1 || !traveler->IsOpenAcc(accessory->PartsType())) return;
    accessory->Equip(_actorId);
    MessageSender::Instance().AccessoryItemEquip(_actorId, accId, true);
}

void AccessoryDressRoom::UnEquipAccessory(int accId) {
    auto accessory = accessoryOf(accId);
    if (!accessory || !accessory->IsEquipActor(_actorId)) return;
    // The record is cleared first: ReturnEquipAcc reads it, and would otherwise find this
    // accessory still worn and leave it on.
    accessory->UnEquip(_actorId);
    ReturnEquipAcc(accessory->PartsType());
    MessageSender::Instance().AccessoryItemEquip(_actorId, accId, false);
}

void AccessoryDressRoom::ReturnEquipAcc(AttachPivotType partsType) {
    auto actor = Actor();
    if (!actor) return;
    if (auto worn = GetEquipAccessoryItem(partsType))
        AttachAccessory(*actor, *worn, false);
    else
        actor->DetachAccessory(partsType, true);
}
