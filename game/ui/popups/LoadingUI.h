#pragma once

#include "engine/motion/Motion.h"
#include "engine/ui/Graphic.h"
#include "game/ui/UIBase.h"

/// Keeps the player from touching anything while the server is asked, and after a moment shows that it takes time.
/// It may be given a UI::UIParamLoading.
class LoadingUI : public UIBase {
public:
    FIELDS(LoadingUI, loadingGroupObj, bgImg, basicBgColor, delay)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    void OnCloseEnd() override;

private:
    Ref<Object> loadingGroupObj;
    Ref<Graphic> bgImg;
    Color basicBgColor = Color::fromText("#dbdbdbe6");
    float delay = 1;
    Motion _sequence;
    bool _wasSeen = false; ///< by the player, in a wait that is just ending and which another may follow
};

/// The same for purchases, which opens and closes on its own.
class ShopLoadingUI : public LoadingUI {
public:
    FIELDS(ShopLoadingUI)
};
