/*
 * Declares a slot that takes its image and callback first and is then told of every change of
 * selection.
 */
#pragma once

#include "engine/ui/Image.h"
#include "game/social/UserProfileImgData.h"

/// One face to choose from.
class ChangeProfileImageUI_Slot : public Component {
public:
    FIELDS(ChangeProfileImageUI_Slot, _newMark, _icon, _curSelect, _select)
    OPERATIONS(ChangeProfileImageUI_Slot, OnClickSelect, OnClickChangeSlot)

    void UpdateSlot(const UserProfileImgData& profileData, Callback<void(int)> onSelectSlot);
    // Needs UpdateSlot first, because it compares against the Id stored there.
    void UpdateSelectInfo(int selectedId);
    void OnClickSelect();
    void OnClickChangeSlot();

private:
    Ref<Object> _newMark, _curSelect, _select;
    Ref<Image> _icon;
    Callback<void(int)> _onSelectSlot;
    UserProfileImgData _profileData;
};
