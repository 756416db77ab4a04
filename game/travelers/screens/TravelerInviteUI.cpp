/*
 * Lets the player pick guests for the island's seats on a draft, _selectedIds, which starts as a
 * copy of the guests now there. Taps on cards and seats change the draft, and _SetSlots then draws
 * both lists anew from it. OnClickBtnInvited hands the draft to TravelerInviteController. Buying a
 * seat is apart from this: it is paid and saved at once, whether or not the choice is confirmed.
 */
#include "game/travelers/screens/TravelerInviteUI.h"

#include "game/actors/BaseActor.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/tables/DecoInviteSlotConditionData.h"
#include "game/data/tables/TravelerData.h"
#include "game/deco/DecoObjectController.h"
#include "game/lobby/guides/OpenGuide.h"
#include "game/rewards/AskPrice.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/travelers/TravelerInviteController.h"
#include "game/travelers/screens/TravelerInviteEmptySlot.h"
#include "game/travelers/screens/TravelerInviteSlot.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(TravelerInviteUI)

/// Those with a home of their own come first.
static std::vector<int> islandGuests() {
    std::vector<int> ids;
    for (const auto& [id, actor] : TravelerInviteController::Instance()->travelerDic) ids.push_back(id);
    // false sorts before true, hence the negation; within each half the lower id leads.
    std::ranges::sort(ids, {}, [](int id) { return std::pair(!CSVDataManager::Instance().IsHavePrivateDeco(id), id); });
    return ids;
}

/// The first traveler, then special guests, then the others; who rests comes last.
static std::vector<int> possibleIslandGuests() {
    CSVDataManager& tables = CSVDataManager::Instance();
    const TravelerController& travelers = *TravelerController::Instance();
    std::vector<int> ids;
    for (const auto& [id, actor] : travelers.travelerDic)
        if (actor->TableData().deco_invite_type == 1 || tables.IsHavePrivateDeco(id)) ids.push_back(id);
    std::ranges::sort(ids, {}, [&](int id) {
        const bool isHide = travelers.GetActor(id)->LocalData->isHide;
        const bool isVip = !isHide && id > DefsValue::ConstantValue::CHECK_VIP_ID;
        // Compared from left to right, false first. Special guests without a private decoration
        // precede those with one, while among the others those with one lead. The last key turns
        // the order round for special guests: of two alike the higher id comes first, of two
        // ordinary ones the lower. A resting special guest counts as ordinary here.
        return std::tuple(id != DefsValue::ConstantValue::FIRST_ACTOR_ID, isHide, !isVip,
                          tables.IsHavePrivateDeco(id) == isVip, isVip ? -id : id);
    });
    return ids;
}

void TravelerInviteUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideLobby());
    keep(hideTopBar());
    _selectedIds = islandGuests();
    _SetSlots();
    // Only on opening; a tap redraws the lists but doesn't send the player back to the top.
    scrollRect->setOffset({});
}

void TravelerInviteUI::_SetSlots() {
    CSVDataManager& tables = CSVDataManager::Instance();
    showSlots(*seat, int(tables.DecoInviteSlotConditionData().size()), [&](Object& slot, int index) {
        auto& shown = *slot.get<TravelerInviteEmptySlot>();
        shown.Init(index + 1, {this, [this, index] { _BuySeat(index + 1); }});
        if (index >= int(_selectedIds.size())) return;
        const int id = _selectedIds[size_t(index)];
        shown.ShowGuest(*tables.GetTravelerData(id), {this, [this, id] { _Release(id); }});
    });
    const std::vector<int> ids = possibleIslandGuests();
    showSlots(*travelerSlot, int(ids.size()), [&](Object& slot, int index) {
        const int id = ids[size_t(index)];
        slot.get<TravelerInviteSlot>()->Init(*tables.GetTravelerData(id), std::ranges::count(_selectedIds, id) > 0,
                                             {this, [this, id] { _Select(id); }});
    });
    // Order doesn't count: releasing a guest and choosing it again leaves no change to confirm.
    selectButtonObj->setShown(!std::ranges::is_permutation(_selectedIds, islandGuests()));
}

void TravelerInviteUI::_Select(int travelerId) {
    const bool lacksItsHome = CSVDataManager::Instance().IsHavePrivateDeco(travelerId) &&
                              !DecoObjectController::Instance()->IsInviteVipTraveler(travelerId);
    // The next guest takes the seat after the last one taken: with two chosen, seat 3 must be
    // open.
    if (lacksItsHome || std::ranges::count(_selectedIds, travelerId) ||
        LocalUserInfo::Instance()->GetLocalTravelerData(travelerId)->isHide ||
        !DecoDataInfo::Instance()->IsInviteOpenSlot(int(_selectedIds.size()) + 1))
        return;
    _selectedIds.push_back(travelerId);
    _SetSlots();
    // After _SetSlots, so that the newcomer is already on its seat; its index is one less than the
    // new count.
    play(*seat->parent()->children()[_selectedIds.size() - 1], "Invite");
}

void TravelerInviteUI::_Release(int travelerId) {
    std::erase(_selectedIds, travelerId);
    _SetSlots();
}

Routine TravelerInviteUI::_BuySeat(int seatId) {
    DecoDataInfo& island = *DecoDataInfo::Instance();
    auto row = CSVDataManager::Instance().GetDecoInviteSlotConditionData(seatId);
    const Price price{row->fee_type, row->fee_amount};
    if (island.IsInviteOpenSlot(seatId) || (seatId > 1 && !island.IsInviteOpenSlot(seatId - 1)) ||
        !price.takesMoney() || !canPayOrTell(price))
        co_return;
    // The seat is looked at again, as it may have been opened while the question was up. pay comes
    // last, so that no money goes when an earlier test fails.
    if (!co_await ask("local_deco_invite_slot_buy_title", "local_deco_invite_slot_buy_desc", price) ||
        island.IsInviteOpenSlot(seatId) || !pay(price))
        co_return;
    LocalUserInfo::Instance()->Ledger.seats.push_back(row->fee_amount);
    LocalUserInfo::Instance()->SaveLedger();
    island.OpenDecoInviteSlotData(seatId, true);
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
    _SetSlots();
}

void TravelerInviteUI::OnClickBtnInvited() {
    Close();
    TravelerInviteController::Instance()->SetGuests(_selectedIds);
}

void TravelerInviteUI::OnClickBtnTooltip() { openGuide(16); }
