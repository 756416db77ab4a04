/*
 * Fills one costume slot from three facts, whether the costume is owned, whether its traveler is
 * here and whether it is being previewed, and passes clicks on to the WardrobeUI above it.
 */
#include "game/items/screens/WardrobeCostumeSlot.h"

#include "game/items/CostumeShopDisplayController.h"
#include "game/items/Costumes.h"
#include "game/items/InventoryController.h"
#include "game/items/screens/CostumeGradeUI.h"
#include "game/items/screens/WardrobeUI.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(WardrobeCostumeSlot)

void WardrobeCostumeSlot::Init(const CSVData::CostumeData& costume, bool isPreviewed) {
    _costumeId = costume.id;
    bool isOwned = InventoryController::Instance()->IsHaveItem(costume.id);
    bool isHere = LocalUserInfo::Instance()->IsHaveTraveler(costume.traveler_id);
    object().setName("costume" + std::to_string(costume.id));
    icon->setSprite(costume.GetIcon());
    nameText->show(costume.local_name);
    gradeUI->SetGrade(costume.grade);
    previewObj->setShown(isPreviewed);
    notHaveObj->setShown(!isOwned);
    // Marks a costume that is owned while the player does not have the traveler it belongs to.
    justHaveObj->setShown(isOwned && !isHere);
    testWearMarkObj->setShown(isPreviewed && !isOwned);
    // isHere is tested first, so WornBy is asked only about a traveler the player has.
    wearingObj->setShown(isHere && Costumes::WornBy(costume.traveler_id) == costume.id);
    // An owned costume shows no sale mark, even during its sale.
    saleMarkObj->setShown(!isOwned && CostumeShopDisplayController::Instance()->IsCurrentSaleCostume(costume.id));
}

void WardrobeCostumeSlot::OnClickBtnPreview() { object().findAbove<WardrobeUI>()->OnClickBtnPreview(_costumeId); }
