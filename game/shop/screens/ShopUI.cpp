/*
 * Runs the shop screen. OnOpenStart picks the group of tabs and the tab, and OnClickBtnTabMenu
 * switches tabs and redraws through _Refresh. Messages about prices and money don't redraw at
 * once: they set _refreshIn to 0 and Execute redraws on its next run, as it also does after a
 * second without any. A purchase message ends in _OnPurchase, which completes the row at once or
 * after an ad.
 */
#include "game/shop/screens/ShopUI.h"

#include "engine/store/Store.h"
#include "engine/ui/Layout.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Toggle.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/messages/ShopMessages.h"
#include "game/lobby/TopUI.h"
#include "game/shop/ShopManager.h"
#include "game/shop/rows/ShopAdsItem.h"
#include "game/shop/rows/Shop_Item.h"
#include "game/shop/screens/LimitPackageTimer.h"
#include "game/shop/screens/ShopCategoryBase.h"
#include "game/shop/screens/ShopItem_OneDayPackage.h"
#include "game/shop/screens/ShopUI_ResetPopup.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIBase.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIParam.h"
#include "game/ui/Words.h"
#include "game/ui/params/ShopParams.h"
#include "game/ui/popups/CommonShowHideUI.h"

#include <algorithm>

COMPONENT(ShopUI)

static std::string seenTabKey(int tab) { return std::to_string(tab) + "ShopNewMarkObj2"; }

void ShopUI::Init() {
    for (int tab = 0; tab < int(tabs.size()); tab++)
        tabs[size_t(tab)]->changed.add({this, [this, tab](bool isOn) {
                                            // Turning off is ignored, since OnClickBtnTabMenu
                                            // itself turns the other tabs off.
                                            if (isOn) OnClickBtnTabMenu(tab);
                                        }});
}

/// The counters of what is spent here stay bright.
static void raiseMoney(bool isRaised) {
    UIManager& screens = UIManager::Instance();
    Ref<UIBase> bar = screens.GetUI(E_UIType::TopUI);
    if (!bar) return;
    bar->uIDepthType = isRaised ? UIDepthType::Middle : UIDepthType::Low;
    screens.UpdateUIForce(*bar);
}

void ShopUI::onEnable() { raiseMoney(true); }
void ShopUI::onDisable() {
    UIBase::onDisable();
    raiseMoney(false);
}

/// What comes back from below it covers them from the start.
void ShopUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    if (UIManager::Instance().IsOpenPopup()) raiseMoney(false);
}

void ShopUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideLobby());
    Listen(&ShopUI::_OnPurchase);
    Listen(&ShopUI::_OnReset);
    for (auto code :
         {eMESSAGE_CODE::ShopPriceUpdate, eMESSAGE_CODE::ShopNotificationUpdate, eMESSAGE_CODE::FirstPurchaseUpdate,
          eMESSAGE_CODE::ChangeRuby, eMESSAGE_CODE::ChangeDia, eMESSAGE_CODE::AdPointUpdate})
        Listen(code, &ShopUI::_MarkStale);
    _resetRandomBoxPopup->object().hide();
    keep(showTopBar());
    if (auto bar = UIManager::Instance().topUI) bar->HideBGMPlayer();

    auto given = param.as<UI::UIParamShopData>();
    const auto wanted = given ? *given : UI::UIParamShopData{ItemShopTabType::Ruby, ShopCategoryType::None};
    // Leans on the order of ItemShopTabType: package tabs come before Ruby, and the values index
    // the tabs list.
    auto isOfPackages = [](int tab) { return tab < int(ItemShopTabType::Ruby); };
    titleTxt->show(isOfPackages(int(wanted.tapType)) ? "local_menu_offers" : "local_menu_shop");
    for (int tab = 0; tab < int(tabs.size()); tab++) {
        Object& button = tabs[size_t(tab)]->object();
        button.setShown(isOfPackages(tab) == isOfPackages(int(wanted.tapType)));
        button.find("newMark")->setShown(settings().integer(seenTabKey(tab)) != 1);
    }
    // Without this, reopening on the tab that was last open would return early and redraw nothing.
    _currentTab = -1;
    OnClickBtnTabMenu(int(wanted.tapType));
    // Has to follow the tab switch, which sets the offset back to the start.
    _ScrollTo(wanted.categoryType);
}

void ShopUI::OnClickBtnTabMenu(int tab) {
    // The new tab is stored before a toggle is set, so a toggle that reports its change back here
    // finds the same tab and stops.
    if (std::exchange(_currentTab, tab) == tab) return;
    tabs.at(size_t(tab))->setOn(true);
    for (int other = 0; other < int(tabs.size()); other++)
        if (other != tab) tabs[size_t(other)]->setOn(false);
    tabs[size_t(tab)]->object().find("newMark")->hide();
    settings().set(seenTabKey(tab), 1);
    _Refresh();
    scrollRect->setOffset({});
}

void ShopUI::_Refresh() {
    const auto tab = ItemShopTabType(_currentTab);
    oneDayPackage->object().setShown(tab == ItemShopTabType::Special);
    if (tab == ItemShopTabType::Special) oneDayPackage->InfoInit();
    for (const Ref<ShopCategoryBase>& section : categoryBases)
        section->itemShopTabType == tab ? section->InfoUpdate() : section->object().hide();
    // Asked after the loop, once each section has been updated or hidden.
    commingSoonObj->setShown(
        std::ranges::none_of(categoryBases, [](auto& section) { return section->object().shown(); }));

    const LocalUserInfo& player = *LocalUserInfo::Instance();
    _saleBannerObj->setShown(player.IsShopRubySaleOn());
    if (_saleBannerObj->shown()) {
        _saleDescTxt->show("local_shop_ruby_sale_desc", player.GetShopRubySalePercent());
        _saleTimer->show(player.GetShopSaleRemainTime());
    }

    _refreshIn = 1;
}

/// No further than it takes to show the whole section.
void ShopUI::_ScrollTo(ShopCategoryType category) {
    // Sections were just shown or hidden, so the layout is brought up to date before offsets are
    // read.
    Layout::arrangeChanged();
    for (const Ref<ShopCategoryBase>& section : categoryBases) {
        if (section->shopCategoryType != category || !section->object().shown()) continue;
        const float top = scrollRect->offsetOf(section->object()).y;
        // A section counts as seen when its middle lies above three quarters of the view. In a
        // view 1000 high, a top of 500 and a height of 400 put the middle at 700 and nothing
        // moves; a top of 600 gives 800 and scrolls.
        const bool isSeen = top + section->transform().size().y / 2 < scrollRect->transform().size().y * 0.75f;
        if (!isSeen) scrollRect->setOffset({0, std::min(top, scrollRect->reach().y)});
    }
}

void ShopUI::Execute(float elapsed) {
    // While the screen is not activated the refresh stays due, so the first run after coming back
    // redraws at once.
    if (!IsActivated()) return _MarkStale();
    if ((_refreshIn -= elapsed) <= 0) _Refresh();
    for (const Ref<ShopCategoryBase>& section : categoryBases)
        if (section->object().shown()) section->Execute(elapsed);
}

void ShopUI::Close() {
    // A step back goes to the reset popup first; the shop itself closes when the popup's Close()
    // returns false.
    if (!_resetRandomBoxPopup->get<CommonShowHideUI>()->Close()) UIBase::Close();
}

void ShopUI::_OnPurchase(const Message::ShopItemOpenPurchasePopup& message) {
    std::shared_ptr<ShopBase> item = message.shopBase;
    auto withTicket = dynamic_cast<const Shop_Item*>(item.get());
    if (!item->adsItem || (withTicket && withTicket->ItemCount() > 0)) return item->BuyComplete();
    // The callback holds item by value, which keeps the row alive until the ad ends; an ad that
    // was not watched leaves it unbought.
    item->adsItem->BuyItem([item](bool isWatched) {
        if (isWatched) item->BuyComplete();
    });
}

void ShopUI::_OnReset(const Message::ShopResetRandomBoxPopup& message) {
    _resetRandomBoxPopup->Init(message.shopCategory);
}
