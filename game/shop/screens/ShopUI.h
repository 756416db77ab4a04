#pragma once

#include "engine/ui/ScrollView.h"
#include "engine/ui/Toggle.h"
#include "game/ui/UIBase.h"
#include "game/ui/UIParam.h"

class LimitPackageTimer;
class LocalFont;
class ShopCategoryBase;
class ShopItem_OneDayPackage;
class ShopUI_ResetPopup;

namespace Message {
struct ShopItemOpenPurchasePopup;
struct ShopResetRandomBoxPopup;
} // namespace Message

/// The shop: three tabs of packages or three of goods, each a list of sections. It also carries out what is paid with
/// the game's own money, even while the opening of a box hides it.
class ShopUI : public UIBase {
public:
    FIELDS(ShopUI, titleTxt, tabs, categoryBases, scrollRect, oneDayPackage, commingSoonObj, _saleBannerObj,
           _saleDescTxt, _saleTimer, _resetRandomBoxPopup)

    void Init() override;
    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    void Execute(float elapsed) override;
    void Close() override;
    void OnClickBtnTabMenu(int tab);

protected:
    void onEnable() override;
    void onDisable() override;

private:
    void _MarkStale() { _refreshIn = 0; }
    void _Refresh();
    void _ScrollTo(ShopCategoryType category);
    void _OnPurchase(const Message::ShopItemOpenPurchasePopup& message);
    void _OnReset(const Message::ShopResetRandomBoxPopup& message);

    std::vector<Ref<Toggle>> tabs;
    std::vector<Ref<ShopCategoryBase>> categoryBases;
    Ref<ScrollView> scrollRect;
    Ref<ShopItem_OneDayPackage> oneDayPackage;
    Ref<Object> commingSoonObj, _saleBannerObj;
    Ref<LocalFont> titleTxt, _saleDescTxt;
    Ref<LimitPackageTimer> _saleTimer;
    Ref<ShopUI_ResetPopup> _resetRandomBoxPopup;
    int _currentTab = -1;
    float _refreshIn = 0; ///< seconds; offers end and ads come back without a message
};
