#pragma once

#include "game/ui/UIBase.h"

class ChangeProfileImageUI_Slot;

/// The faces of all travelers; the player may show that of anybody who has come.
class ChangeProfileImageUI : public UIBase {
public:
    FIELDS(ChangeProfileImageUI, _originSlot)

    void OnOpenStart(const UI::UIParam& param) override;

private:
    /// The slot of that image offers to change to it, and no other.
    void _SelectSlot(int id);
    void _ChangeMyProfileImg() { _SelectSlot(0); }

    Ref<Object> _originSlot;
    std::vector<Ref<ChangeProfileImageUI_Slot>> _listSlot;
};
