#pragma once

#include "game/ui/UIBase.h"

class BannerInfoBar;
class LocalFont;
class ShopItemBase;
class ShopUI_CostumeDisplay;
namespace engine {
class Toggle;
}

/// The news: the makers' banners and other games, and what is new in the shop. Opened with a UI::UIParamInt of 0, it
/// lets the player say that this is enough for today.
class BannerUI : public UIBase {
public:
    FIELDS(BannerUI, oneDayCheckToggle, oneDayCheckObj, costmeDisPlay, newPackagePanelObj, waitNewTextObj,
           originInfoBar, promotionBarRectTr, promotionDescTxt, promotionGloamBarRectTr)
    OPERATIONS(BannerUI, OnToggleCheckOneDayShow, OnClickCrossPromotionBar, OnClickCrossPromotionBarGloam,
               OnClickReadNotice)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseEnd() override;

    void SetCrossPromotionBar();
    void BuyComplete() { _SetNewPackageList(); }
    void OnToggleCheckOneDayShow(bool isOn);
    void OnClickCrossPromotionBar();
    void OnClickCrossPromotionBarGloam();
    void OnClickReadNotice();

private:
    void _SetNewPackageList();
    void _SetBanner();

    Ref<Toggle> oneDayCheckToggle;
    Ref<ShopUI_CostumeDisplay> costmeDisPlay;
    Ref<Object> oneDayCheckObj, newPackagePanelObj, waitNewTextObj, promotionBarRectTr, promotionGloamBarRectTr;
    Ref<BannerInfoBar> originInfoBar;
    Ref<LocalFont> promotionDescTxt;

    std::vector<Ref<ShopItemBase>> _newShopItemBases;
    std::vector<Ref<Object>> _infoBarList;
};
