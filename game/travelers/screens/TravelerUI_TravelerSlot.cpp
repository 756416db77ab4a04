/*
 * Fills a card in the traveler book and handles its taps. Init builds on the plain card and keeps
 * the traveler's id, which the handlers use later to look the traveler up afresh. wayToGet decides
 * whether a missing traveler can be got and what the button for it shows; leaving for another
 * window goes through the TravelerBookUI above.
 */
#include "game/travelers/screens/TravelerUI_TravelerSlot.h"

#include "game/actors/BaseActor.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/tables/TravelerData.h"
#include "game/shop/Shop.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/travelers/WayToTraveler.h"
#include "game/travelers/screens/TravelerBookUI.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/TravelerParams.h"

COMPONENT(TravelerUI_TravelerSlot)

namespace {

struct WayToGet {
    const char *icon, *label;
};

// None for a traveler who is already here, nor for a route without a button of its own.
std::optional<WayToGet> wayToGet(int travelerId) {
    if (TravelerController::Instance()->IsHaveTraveler(travelerId)) return std::nullopt;
    switch (DefsFunc::CheckGetTravelerRoute(travelerId)) {
    case CostumeShortcutType::TravelerInvite: return WayToGet{"lobby/icn_invite_menu", "local_traveler_invite"};
    case CostumeShortcutType::TravelerPackage: return WayToGet{"lobby/Icn_Shop", "local_shop_buy_title"};
    case CostumeShortcutType::PersonalPuzzleEvent: return WayToGet{"lobby/Icn_Puzzle", "local_traveler_invite"};
    default: return std::nullopt;
    }
}

} // namespace

// Asks the same function as the button in Init, so both follow one rule.
bool TravelerUI_TravelerSlot::HasWayToGet(int travelerId) { return wayToGet(travelerId).has_value(); }

void TravelerUI_TravelerSlot::Init(const CSVData::TravelerData& row) {
    const TravelerController& travelers = *TravelerController::Instance();
    auto actor = travelers.GetActor(row.id);
    _travelerId = row.id;
    Show(row, {this, &TravelerUI_TravelerSlot::_Visit});
    object().setTag(row.id == DefsValue::ConstantValue::FIRST_ACTOR_ID ? "Tag_FirstTravelerSlot" : "");
    // Fades the picture alone, apart from the paleness that Show gives the whole card of one who
    // rests.
    actorImg->setAlpha(actor ? 1 : notInvitedAlpha);
    alarm->setShown(actor && travelers.IsTravelerLetterAlarm(*actor));
    favoriteBtn->setShown(bool(actor));
    favoriteCheckMarkObj->setShown(LocalUserInfo::Instance()->IsFavoriteTraveler(row.id));
    auto way = wayToGet(row.id);
    buyCharacterBtn->setShown(way.has_value());
    if (!way) return;
    buyCharacterIconImg->setSprite(way->icon);
    buyCharacterBtnTxt->show(way->label);
}

void TravelerUI_TravelerSlot::_Visit() {
    auto actor = TravelerController::Instance()->GetActor(_travelerId);
    // One who isn't here or is resting can't be visited, so the tap does nothing.
    if (actor && !actor->LocalData->isHide)
        object().findAbove<TravelerBookUI>()->LeaveFor(E_UIType::TargetViewDetailUI,
                                                       UI::UIParamTargetView{.baseActor = actor});
}

void TravelerUI_TravelerSlot::OnClickFavoriteCheck() {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    // AddFavoriteTraveler can refuse, and then the player is told of the limit instead.
    if (!player.IsFavoriteTraveler(_travelerId))
        return toast(player.AddFavoriteTraveler(_travelerId) ? "local_bookmark_fix"
                                                             : "local_travelerlist_fav_max_desc");
    player.RemoveFavoriteTraveler(_travelerId);
    toast("local_bookmark_cancle");
}

void TravelerUI_TravelerSlot::OnClickGet() { leadToTraveler(_travelerId, *object().findAbove<TravelerBookUI>()); }
