/*
 * Lists the tickets by which travelers can be invited and carries out the invitation. _SetData
 * works out the offers and gives one to each ticket; a torn ticket comes back through
 * DoTearTicketAni, which keeps its id in _invitedId and closes the window. The invitation itself
 * is made in OnCloseEnd, once the window is gone. Changes of money only refresh the tickets in
 * place, while OnUpdateUI builds the list anew.
 */
#include "game/travelers/screens/TravelerUI.h"

#include "engine/ui/Layout.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/sound/SoundManager.h"
#include "game/shop/ShopManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/travelers/screens/TravelerUI_Ticket.h"
#include "game/travelers/screens/TravelerUI_TravelerCountInfo.h"
#include "game/tutorial/TutorialUI.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/ValueParams.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(TravelerUI)

using Offer = TravelerUI_Ticket::Offer;

void TravelerUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideLobby(BannerAd::Stays));
    // Nothing may be left of an earlier opening, or this one could invite on closing without a
    // ticket torn.
    _invitedId.reset();
    _lobbyStaysAway.release();
    _SetData();
    _SetTrainBtnActive();
    ResetTicketListContentPositon();
    if (auto wanted = param.as<UI::UIParamInt>()) _ScrollTo(*wanted);
    Listen(eMESSAGE_CODE::ChangeGold, &TravelerUI::_UpdateTickets);
    Listen(eMESSAGE_CODE::ChangeRuby, &TravelerUI::_UpdateTickets);
}

/// None for one whose ticket the player neither holds nor can hope for.
static std::optional<Offer> vipOffer(const CSVData::TravelerData& row) {
    CSVDataManager& tables = CSVDataManager::Instance();
    const bool byTicket = row.invite_fee_type == DefsValue::E_TravelerInviteFeeType::Ticket;
    // A ticket already held is offered whatever ticket_disable says; without one, a traveler whose
    // flag is unset is left out.
    if (byTicket && TravelerController::Instance()->IsHaveTravelerAndTicket(row.id)) return Offer{row.id};
    if (!row.ticket_disable) return std::nullopt;
    const int shopId = byTicket ? tables.GetTravelerTicketPackageId(row.invite_fee_value) : -1;
    if (shopId <= 0) return Offer{row.id};
    auto package = tables.GetShopData(shopId);
    if (!package || !ShopManager::Instance()->PackageUnlockCheck(shopId, package->etc_value)) return std::nullopt;
    // A package that is unlocked but can't be bought now leaves the ticket in the list, with its
    // price in place of the buy button.
    return Offer{row.id, LocalUserInfo::Instance()->IsCanPackageBuy(shopId, package->etc_value) ? shopId : -1};
}

/// Special guests who can come right now stand before all others.
static std::vector<Offer> allOffers() {
    const TravelerController& travelers = *TravelerController::Instance();
    std::vector<Offer> offers{{TravelerUI_Ticket::ANYBODY}};
    for (int id : travelers.GetInviteFixedNormalTravelerList()) offers.push_back({id});
    // Each one that can come goes to the very front, even before the random ticket, so the last
    // found stands first: A, then B, gives B, A, random.
    for (auto row : CSVDataManager::Instance().GetTravelers(DefsValue::E_TravelerGrade::Vip))
        if (auto offer = travelers.IsHaveTraveler(row->id) ? std::nullopt : vipOffer(*row))
            offers.insert(travelers.CanInvite(row->id) ? offers.begin() : offers.end(), *offer);
    return offers;
}

static bool isTeachingInvitations() {
    using namespace DefsValue::TutorialValue;
    const int page = UIManager::Instance().TutorialId();
    return page == TUTORIAL_INVITE_FIRIEND_ID || page == TUTORIAL_INVITE_CRAFT_FRIENT_ID;
}

void TravelerUI::_SetData() {
    TravelerController& travelers = *TravelerController::Instance();
    CSVDataManager& tables = CSVDataManager::Instance();
    const int everybody = int(tables.TravelerData().size());
    travelers.UpdateTravelerData();
    const std::vector<Offer> offers = allOffers();
    showSlots(*ticket, int(offers.size()),
              [&](Object& slot, int index) { slot.get<TravelerUI_Ticket>()->Init(offers[size_t(index)]); });
    // The controller's count is taken as one short of the table's: with 40 rows, 39 means that
    // everybody is here.
    allHere->setShown(travelers.TotalTravelerCount() + 1 == everybody);
    atOnceTxt->setShown(!allHere->shown());
    tickets->setEnabled(!isTeachingInvitations()); // its hand points at a ticket
    travelerCntInfo->DoShowInfo();
    // Says that there is no room, but only while ordinary travelers are still missing: of 40 rows
    // with 10 special ones, a count of 28 makes 29 of 30 and can show it, a count of 29 can't.
    fullTxt->setShown(!travelers.CanInviteNormalTravelerByArea() &&
                      travelers.NormalTravelerCount() + 1 < everybody - tables.VipTravelerDataCount());
}

static std::vector<int> travelersOn(const ScrollView& tickets) {
    std::vector<int> ids;
    for (const auto& shown : tickets.object().findAll<TravelerUI_Ticket>(Hidden::Skip))
        ids.push_back(shown->TravelerId());
    return ids;
}

/// A ticket that was bought meanwhile has gone to the top.
void TravelerUI::OnUpdateUI(const UI::UIData&) {
    const std::vector<int> before = travelersOn(*tickets);
    _SetData();
    if (travelersOn(*tickets) != before) ResetTicketListContentPositon();
}

void TravelerUI::_ScrollTo(int travelerId) {
    // The tickets were only just filled, so offsetOf needs the layout settled first. An offset of
    // 900 with a reach of 700 stops at 700; an id that isn't listed moves nothing.
    Layout::arrangeChanged();
    for (const auto& offer : tickets->object().findAll<TravelerUI_Ticket>(Hidden::Skip))
        if (offer->TravelerId() == travelerId)
            tickets->setOffset({0, std::min(tickets->offsetOf(offer->object()).y, tickets->reach().y)});
}

void TravelerUI::_UpdateTickets() {
    if (IsBusy()) return;
    for (const auto& shown : tickets->object().findAll<TravelerUI_Ticket>(Hidden::Skip)) shown->UpdateInfo();
}

void TravelerUI::ResetTicketListContentPositon() { tickets->setOffset({}); }

void TravelerUI::OnClickSelectTrainType(int type) {
    LocalUserInfo::Instance()->ChangeTravelAreaTrainType(type);
    _SetTrainBtnActive();
}

void TravelerUI::_SetTrainBtnActive() {
    const bool isBasic = LocalUserInfo::Instance()->Travel.TravelAreaTrainType == 0;
    basicTrainBtnObj->setShown(!isBasic);
    specialTrainBtnObj->setShown(isBasic);
}

// Inviting

Routine TravelerUI::DoTearTicketAni(Ref<TravelerUI_Ticket> torn) {
    Hold busy = blockInput(), onTop = stayOnTop();
    const int invited = torn->TravelerId();
    // A member, not a local like the two holds above: it has to outlast this routine until
    // OnCloseEnd.
    _lobbyStaysAway = hideLobby();
    playSound("ticket-sound");
    co_await play(torn->object(), "TearTicket");
    TweenGroup(torn->object(), "FlyApart").restart();
    // The view cuts from here to the shore, which is covered until the guest is there.
    Answer<bool> isDark;
    UIManager::Instance().ShowBlackScreen(true, 0.25f, 0, Ease::OutQuad, isDark.giver(true));
    co_await isDark;
    // Set before Close, since OnCloseEnd reads it; a window closed without a torn ticket leaves it
    // empty and invites nobody.
    _invitedId = invited;
    Close();
}

void TravelerUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    if (isTeachingInvitations()) UIManager::Instance().tutorialUI->CloseAllGuideHand();
}

void TravelerUI::OnCloseEnd() {
    // Emptied as it is read, so one torn ticket invites once. ANYBODY has no row and leads to a
    // random traveler.
    if (auto id = std::exchange(_invitedId, std::nullopt)) {
        TravelerController& travelers = *TravelerController::Instance();
        auto row = CSVDataManager::Instance().GetTravelerData(*id);
        if (!row)
            travelers.InviteRandomTravler();
        else if (row->grade == DefsValue::E_TravelerGrade::Vip)
            travelers.InviteVipTravler(*row, true, false);
        else
            travelers.InviteFixedTraveler(*id);
        UIManager::Instance().ShowBlackScreen(false, 0.25f, 0.1f, Ease::OutQuad);
    }
    // Only after the invitation, so that the lobby isn't given back before the arrival has begun.
    _lobbyStaysAway.release();
    UIBase::OnCloseEnd();
}
