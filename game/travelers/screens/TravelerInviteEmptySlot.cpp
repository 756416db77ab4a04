#include "game/travelers/screens/TravelerInviteEmptySlot.h"

#include "game/data/CSVDataManager.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/DecoInviteSlotConditionData.h"
#include "game/data/tables/DecoPlaceData.h"
#include "game/rewards/Price.h"
#include "game/state/DecoDataInfo.h"

COMPONENT(TravelerInviteEmptySlot)

void TravelerInviteEmptySlot::Init(int id, Callback<void()> buyAction) {
    CSVDataManager& tables = CSVDataManager::Instance();
    auto row = tables.GetDecoInviteSlotConditionData(id);
    auto place = tables.GetDecoPlaceData(id);
    guest->object().hide();
    emptyLockObj->object().setShown(!DecoDataInfo::Instance()->IsInviteOpenSlot(id));
    emptyLockObj->click.set(std::move(buyAction));
    emptyLockDescText->object().setShown(bool(place));
    if (place) emptyLockDescText->show("local_deco_invite_unlock_dec", Phrase(place->local_name));
    priceIcon->object().parent()->setShown(row->fee_type != DefsValue::E_MoneyType::Free);
    priceIcon->setSprite(DefsFunc::GetMoneyIcon(row->fee_type));
    priceText->showPlain("{0}", row->fee_amount);
    priceText->font()->setColor(canPay({row->fee_type, row->fee_amount}) ? priceOnColor : priceOffColor);
}

void TravelerInviteEmptySlot::ShowGuest(const CSVData::TravelerData& row, Callback<void()> releaseAction) {
    guest->object().show();
    guest->Show(row, std::move(releaseAction));
}
