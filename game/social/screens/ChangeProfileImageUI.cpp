/*
 * Builds one slot for each entry of the controller's image list and keeps at most one image
 * selected. A clicked slot reports its Id through a callback, and _SelectSlot passes that Id on to
 * all slots, which decide for themselves what to show.
 */
#include "game/social/screens/ChangeProfileImageUI.h"

#include "game/social/SocialController.h"
#include "game/social/screens/ChangeProfileImageUI_Slot.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(ChangeProfileImageUI)

void ChangeProfileImageUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    SocialController& social = *SocialController::Instance();
    _listSlot.clear();
    showSlots(*_originSlot, int(social.UserProfileImgList().size()), [&](Object& slot, int index) {
        _listSlot.push_back(slot.get<ChangeProfileImageUI_Slot>());
        _listSlot.back()->UpdateSlot(social.UserProfileImgList()[size_t(index)],
                                     {this, &ChangeProfileImageUI::_SelectSlot});
    });
    // Comes after the slots are filled, so that their new marks still show during this visit.
    social.ClearNewProfile();
    _SelectSlot(0);
    Listen(eMESSAGE_CODE::ChangeMyProfileImg, &ChangeProfileImageUI::_ChangeMyProfileImg);
}

void ChangeProfileImageUI::_SelectSlot(int id) {
    for (auto& slot : _listSlot) slot->UpdateSelectInfo(id);
}
