/*
 * Shows one offer as a ticket and answers a tap on it. Init sets what stays the same for the offer
 * and ends with UpdateInfo, which redraws what depends on the player's means and can be called
 * again by itself. Only the id is kept; _Row looks the row up each time and finds none for
 * ANYBODY, which the code takes as the random ticket. Tearing is left to the TravelerUI above it.
 */
#include "game/travelers/screens/TravelerUI_Ticket.h"

#include "engine/motion/TweenGroup.h"
#include "game/data/CSVDataManager.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/TravelerData.h"
#include "game/items/InventoryController.h"
#include "game/shop/screens/ConnectPackageButton.h"
#include "game/travelers/TravelerController.h"
#include "game/travelers/TravelerTexts.h"
#include "game/travelers/screens/TravelerUI.h"

COMPONENT(TravelerUI_Ticket)

using DefsValue::E_MoneyType;
using DefsValue::E_TravelerGrade;

Found<const CSVData::TravelerData> TravelerUI_Ticket::_Row() const {
    return CSVDataManager::Instance().GetTravelerData(_travelerId).get();
}

void TravelerUI_Ticket::Init(const Offer& offer) {
    const CSVData::ConstantData& constants = CSVDataManager::Instance().constantData();
    _travelerId = offer.travelerId;
    auto row = _Row();
    object().setName(row ? "ticket" + std::to_string(row->id) : "randomTicket");
    object().setTag(_travelerId == constants.craft_traveler_id ? "Tag_CraftFriendTicketBtn"
                    : row                                      ? ""
                                                               : "Tag_RandomTicketBtn");
    // Undoes the motion of a ticket torn earlier, as the same object may now carry another offer.
    for (const char* id : {"FlyApart", "TearTicket"}) TweenGroup(object(), id).reset();

    portraitImg->setSprite(row ? row->UiIcon() : Asset<Sprite>::find("CharacterIcon/bear"));
    portraitImg->setColor(row ? white : Color{0, 0, 0, 0.3f});
    anybodyMark->setShown(!row);
    markImg->setSprite(TravelerController::GetGradeMarkImage(row ? row->grade : E_TravelerGrade::Normal));
    portraitNameTxt->show(row ? row->local_name : "local_invite_random");
    detailValueTxt->showPhrase(Phrase::percent(constants.product_bonus_scale_by_tourist_count));
    vipSkillTxt->showPhrase(row ? TravelerTexts::skill(*row) : "");
    vipSkillTxt->object().setShown(row && row->grade == E_TravelerGrade::Vip);
    priceObj->setShown(offer.packageId <= 0); // else the offer is how to get the ticket
    offer.packageId > 0 ? packageBtn->Init(PackageSubscribePathInType::Traveler, offer.packageId) : packageBtn->Close();
    UpdateInfo();
}

bool TravelerUI_Ticket::CanInvite() const {
    const TravelerController& travelers = *TravelerController::Instance();
    return _Row() ? travelers.CanInvite(_travelerId) : travelers.CanInviteRandomNormalTraveler();
}

// True when no ordinary traveler can be taken in, whatever the player pays: the area is full or,
// for the random ticket, nobody is left to draw. Special guests aren't bound by that room.
bool TravelerUI_Ticket::_IsNoMore() const {
    const TravelerController& travelers = *TravelerController::Instance();
    if (_Row() && _Row()->grade == E_TravelerGrade::Vip) return false;
    return !travelers.CanInviteNormalTravelerByArea() || (!_Row() && travelers.PossibleCountRandomInviteTraveler() < 1);
}

void TravelerUI_Ticket::UpdateInfo() {
    const bool isOn = CanInvite();
    const Color paper = typeColor.at(size_t(_Row() ? _Row()->grade : E_TravelerGrade::Normal));
    // Three quarters of the way to the disabled colour: a channel of 1 with 0.6 there becomes 0.7.
    // The stub takes that colour in full.
    leftTicket->setColor(isOn ? paper : lerp(paper, disabledColor, 0.75f));
    rightTicket->setColor(isOn ? paper : disabledColor);
    // A bool as index: 0 when the ticket can be used, 1 when not, so the list needs both colours.
    priceTxt->font()->setColor(priceColor.at(!isOn));
    _ShowPrice(TravelerController::Instance()->InvitePrice(_Row()));
    _ShowCondition();
}

void TravelerUI_Ticket::_ShowPrice(const Price& price) {
    const int held = price.takesItems() ? InventoryController::Instance()->GetItemCount(price.itemId) : 0;
    priceMoneyImg->object().setShown(!_IsNoMore());
    priceMoneyImg->setSprite(price.takesItems() ? DefsFunc::GetRewardIcon(DefsValue::E_RewardType::Item, price.itemId)
                                                : DefsFunc::GetMoneyIcon(price.moneyType));
    ticketLockImg->setShown(price.takesItems() && held < 1);
    // A sentence takes the place of the number, hence the smaller type.
    priceTxt->font()->setFontSize(_IsNoMore() ? 20 : 26);
    if (_IsNoMore())
        priceTxt->show("local_no_more_invite_friend");
    else if (price.takesItems())
        priceTxt->showPlain("×{0}", held);
    else if (price.moneyType == E_MoneyType::Ruby)
        priceTxt->showPlain("{0}", price.amount.toInt());
    else
        priceTxt->showPlain("{0}", price.amount);
}

/// One with a price of its own comes only while the ordinary fee could be paid too, which no price tells.
void TravelerUI_Ticket::_ShowCondition() {
    const TravelerController& travelers = *TravelerController::Instance();
    auto row = _Row();
    const bool hasCondition = row && row->invite_condition_type != DefsValue::E_TravelerInviteConditionType::None;
    getConditionTxt->object().setShown(hasCondition);
    if (!hasCondition) return;
    const bool isMet = travelers.IsInviteConditionMet(*row);
    // With the condition met, room left and its own price payable, the ordinary fee is taken to be
    // what stands in the way: a guest whose ticket is held, with too little gold, gets the line on
    // gold.
    const bool lacksFee = isMet && !CanInvite() && !_IsNoMore() && canPay(travelers.InvitePrice(row));
    getConditionTxt->showPhrase(lacksFee ? Phrase("local_invite_needs_gold", travelers.InviteFee())
                                         : TravelerTexts::inviteCondition(*row, isMet));
    getConditionTxt->font()->setColor(conditionColor.at(!isMet || lacksFee));
}

void TravelerUI_Ticket::DoTearTicket() {
    if (CanInvite()) {
        object().findAbove<TravelerUI>()->DoTearTicketAni(this);
        return;
    }
    // The tap only leads to what is lacking and drops the answer, so the ticket must be tapped
    // again to be torn. With no more room there is nothing to offer.
    if (!_IsNoMore())
        std::ignore = canPayOrOffer(TravelerController::Instance()->InvitePrice(_Row()), E_UIType::TravelerUI);
}
