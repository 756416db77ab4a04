/*
 * Keeps a button over a plant: SetElement stores the plant and draws it, Refresh redraws it, and a
 * click passes it to the controller as help for the visited player.
 */
#include "game/social/screens/SocialModeUI_FuncSlot.h"

#include "game/social/HealingPointController.h"
#include "game/social/HealingPointElement.h"
#include "game/social/VisitFriendController.h"

COMPONENT(SocialModeUI_FuncSlot)

void SocialModeUI_FuncSlot::SetElement(std::shared_ptr<HealingPointElement> element) {
    _element = std::move(element);
    Refresh();
}

// Needs the element that SetElement stores.
void SocialModeUI_FuncSlot::Refresh() {
    bool isGrowing = _element->IsGrowing();
    _icon->setSprite(isGrowing ? "lobby/icn_happyfruit_Ing" : "lobby/Money_HappyFruit");
    _drop->setShown(isGrowing && !VisitFriendController::Instance()->OtherUserTag()->IsHelp());
    auto place = VisitFriendController::Instance()->PlaceOf(_element->Id());
    // Without a place the button stays where it was, though icon and drop are already up to date.
    if (!place) return;
    SetTargetPosition(*place + Vec3(0, isGrowing ? 1.8f : 3.5f, 0));
    _UpdatePosition();
}

void SocialModeUI_FuncSlot::OnClickSlot() {
    HealingPointController::Instance()->Help(VisitFriendController::Instance()->OtherUserTag()->UserIdx(), _element);
}
