/*
 * Draws one accessory place of a traveler as locked, empty or filled. Init also writes whether the
 * place is open into the traveler's local data, so calling it changes more than the picture.
 */
#include "game/travelers/screens/AccButton.h"

#include "engine/ui/Button.h"
#include "game/actors/BaseActor.h"
#include "game/data/CSVDataManager.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/AccessoryData.h"
#include "game/data/tables/TravelerData.h"
#include "game/items/InventoryController.h"
#include "game/state/records/TravelerRecords.h"

COMPONENT(AccButton)

void AccButton::Init(Pebblestone::Actor::BaseActor& traveler, AttachPivotType slot, bool isSelected,
                     Callback<void()> onTap) {
    DataObject::LocalTravelerAccData& record = *traveler.LocalData->GetLocalTravelerAccData(slot);
    const int unlockLevel = traveler.TableData().GetUnlockLevel(slot);
    // Reaching the level is enough: with an unlock level of 5, happiness 4 is locked and 5 is
    // open.
    record.open = traveler.HappinessLevel().GetHappinessLevel() >= unlockLevel;
    // A locked place counts as empty whatever id its record holds, so it shows the menu icon in
    // the empty color.
    auto worn = record.open ? CSVDataManager::Instance().GetAccessoryData(record.id) : nullptr;
    object().setName("slot" + enumName(slot));
    icon->setSprite(worn ? worn->GetIcon() : DefsFunc::GetAccessoryMenuIconInfo(slot));
    icon->setColor(worn ? white : emptyIconColor);
    lockObj->setShown(!record.open);
    unlockText->showPhrase(Phrase::level(unlockLevel));
    equipNotiIconObj->setShown(
        record.open && !worn &&
        InventoryController::Instance()->AccessoryHandler().IsEquippedToWearAccesrroy(slot, traveler.actorId));
    selectedObj->setShown(isSelected);
    get<Button>()->click.set(std::move(onTap));
}
