/*
 * Shows one profile image and its state. UpdateSlot stores the data and the callback;
 * UpdateSelectInfo then compares the stored Id with the selected one and with the player's current
 * image.
 */
#include "game/social/screens/ChangeProfileImageUI_Slot.h"

#include "game/social/SocialController.h"
#include "game/ui/words/Playing.h"

COMPONENT(ChangeProfileImageUI_Slot)

void ChangeProfileImageUI_Slot::UpdateSlot(const UserProfileImgData& profileData, Callback<void(int)> onSelectSlot) {
    constexpr Color shadow{0, 0, 0, 0.16f};
    _profileData = profileData;
    _onSelectSlot = std::move(onSelectSlot);
    _icon->setSprite(profileData.sprite());
    _icon->setColor(profileData.IsHave ? white : shadow);
    _newMark->setShown(profileData.IsNew);
}

void ChangeProfileImageUI_Slot::UpdateSelectInfo(int selectedId) {
    const SocialUser& me = SocialController::Instance()->MySocialData();
    bool isInUse = me && me->ProfileImg() == _profileData.Id;
    _curSelect->setShown(isInUse);
    // The image in use is never offered: with 7 in use, selecting 7 withdraws the offer elsewhere
    // and makes none here.
    _select->setShown(selectedId == _profileData.Id && !isInUse);
    if (_select->shown()) play(*_select, "Offer");
}

void ChangeProfileImageUI_Slot::OnClickSelect() {
    if (_profileData.IsHave) _onSelectSlot(_profileData.Id);
}

void ChangeProfileImageUI_Slot::OnClickChangeSlot() { SocialController::Instance()->ChangeProfileImg(_profileData.Id); }
