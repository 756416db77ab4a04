#pragma once

#include "engine/motion/Motion.h"
#include "engine/ui/Graphic.h"
#include "game/ui/UIBase.h"

/// Keeps the player from touching anything while the server is asked, and after a moment shows that it takes time.
/// E_UIType::LoadingUI, and ShopLoadingUI for purchases; either may be given a UI::UIParamLoading.
class LoadingUI : public UIBase {
public:
    FIELDS(LoadingUI, loadingGroupObj, bgImg, basicBgColor, delay)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;

private:
    Ref<Object> loadingGroupObj;
    Ref<Graphic> bgImg;
    Color basicBgColor;
    float delay = 1;
    Motion _sequence;
};
