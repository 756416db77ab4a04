/*
 * Builds on the plain card to show a possible guest of the island: whether it is chosen, and which
 * decoration it asks for, if any.
 */
#include "game/travelers/screens/TravelerInviteSlot.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/DecoVIPInviteConditionData.h"
#include "game/data/tables/TravelerData.h"
#include "game/deco/DecoObjectController.h"

COMPONENT(TravelerInviteSlot)

void TravelerInviteSlot::Init(const CSVData::TravelerData& row, bool isSelected, Callback<void()> selectAction) {
    CSVDataManager& tables = CSVDataManager::Instance();
    Show(row, std::move(selectAction));
    // Cleared for the others, as a slot can be filled again with another traveler.
    object().setTag(row.id == DefsValue::ConstantValue::FIRST_ACTOR_ID ? "Tag_DecoInviteFirstFriend" : "");
    selectObj->setShown(isSelected);
    auto home = tables.GetDecoVIPInviteConditionDataWithTravelerId(row.id);
    vipDecoObj->setShown(bool(home));
    // No row means no deco_id to name or to look up.
    if (!home) return;
    vipDecoText->show("local_deco_invite_vip_desc", Phrase(tables.GetDecoObjectData(home->deco_id)->local_name));
    vipReadyMark->setShown(DecoObjectController::Instance()->IsBuildEndDecoObject(home->deco_id, 1, 0));
}
