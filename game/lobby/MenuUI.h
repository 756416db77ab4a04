#pragma once

#include "game/lobby/notices/AlarmNoticeInfo.h"
#include "game/ui/UIBase.h"

class ItemAcquireIconEffectUI;

/// The lobby: what stands around the world while it is played.
class MenuUI : public UIBase {
public:
    FIELDS(MenuUI, alarmNoticeInfo, eventBtnObj, _itemAcquireIconEffectUI)

    OptionalRef<AlarmNoticeInfo> alarmNoticeInfo;
    std::vector<Ref<Object>> eventBtnObj; ///< open the events that run

    void Init() override;

    /// Shows the parts of an E_MenuComponent mask and hides the others, at once or with their motions.
    void ShowMenuComponent(int, bool) {}   // unbuilt
    void OnClickBannerShow(bool) {}        // unbuilt
    void SetCrossPromotionBtnOpen() {}     // unbuilt
    void OnClickCloseMainMenu(bool) {}     // unbuilt
    void OnClickOpenSocialUI() {}          // unbuilt
    void OnClickPersonalEventListShow() {} // unbuilt
    /// Closes what is open in it; true when there was nothing.
    bool BackKey() override { return true; } // unbuilt

private:
    Ref<ItemAcquireIconEffectUI> _itemAcquireIconEffectUI;
};
