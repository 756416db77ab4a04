/*
 * Draws one seat of the island; Init must run first on each redraw, since it hides the guest that
 * ShowGuest then puts back on a taken seat.
 */
#include "game/travelers/screens/TravelerInviteEmptySlot.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/DecoInviteSlotConditionData.h"
#include "game/data/tables/DecoPlaceData.h"
#include "game/state/DecoDataInfo.h"

COMPONENT(TravelerInviteEmptySlot)

void TravelerInviteEmptySlot::Init(int id, const Callback<void()>& buyAction) {
    CSVDataManager& tables = CSVDataManager::Instance();
    // A seat must have a row here, for its fee is read unchecked, while a place is optional and
    // only adds the text on how to unlock.
    auto row = tables.GetDecoInviteSlotConditionData(id);
    auto place = tables.GetDecoPlaceData(id);
    guest->object().hide();
    emptyLockObj->object().setShown(!DecoDataInfo::Instance()->IsInviteOpenSlot(id));
    emptyLockObj->click.set(buyAction);
    priceBtn->get<Button>()->click.set(buyAction);
    emptyLockDescText->object().setShown(bool(place));
    if (place) emptyLockDescText->show("local_deco_invite_unlock_dec", Phrase(place->local_name));
    priceBtn->object().setShown(row->fee_type != DefsValue::E_MoneyType::Free);
    priceBtn->show({row->fee_type, row->fee_amount});
}

void TravelerInviteEmptySlot::ShowGuest(const CSVData::TravelerData& row, Callback<void()> releaseAction) {
    guest->object().show();
    guest->Show(row, std::move(releaseAction));
}
