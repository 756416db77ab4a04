/*
 * Shows a button for one shop row while that row can be bought, and opens its popup on a click.
 * Init and each shop notification lead to _Refresh, which either closes the button or schedules
 * _Appear. `_isClosed` is shared by these steps and settles whether a scheduled appearance still
 * counts.
 */
#include "game/shop/screens/ConnectPackageButton.h"

#include "engine/motion/Tween.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ShopData.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/shop/Shop.h"
#include "game/shop/ShopBase.h"
#include "game/shop/ShopManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"

COMPONENT(ConnectPackageButton)

void ConnectPackageButton::Init(PackageSubscribePathInType pathInType, int itemId) {
    _pathInType = pathInType;
    _itemId = itemId;
    connectButton->click.set({this, [this] { _OnClick(); }});
    _isClosed = true;
    // Init may run again on the same button, and without this the listener would be registered
    // twice.
    _messages.StopListening();
    _messages.Listen(eMESSAGE_CODE::ShopNotificationUpdate, this, &ConnectPackageButton::_Refresh);
    _Refresh();
}

void ConnectPackageButton::_Refresh() {
    auto row = CSVDataManager::Instance().GetShopData(_itemId);
    if (row && !ShopManager::Instance()->CanBeBought(*row)) return Close();
    // A button that is already open stops here, so a notification does not restart its tweens.
    if (!std::exchange(_isClosed, false)) return;
    GamePlayManager::Instance()->CallAfterFrame({this, &ConnectPackageButton::_Appear});
}

void ConnectPackageButton::_Appear() {
    // Close may have been called between the scheduling and the end of the frame.
    if (_isClosed) return;
    object().show();
    for (const Ref<Tween>& tween : object().findAll<Tween>()) tween->restart();
}

void ConnectPackageButton::Close() {
    _isClosed = true;
    for (const Ref<Tween>& tween : object().findAll<Tween>()) tween->pause();
    object().hide();
}

Routine ConnectPackageButton::_OnClick() {
    if (co_await serverAnswers()) _OpenOffer();
}

void ConnectPackageButton::_OpenOffer() {
    auto row = CSVDataManager::Instance().GetShopData(_itemId);
    std::shared_ptr<ShopBase> item = row ? ShopManager::Instance()->GetShopBase(row->category, row->id) : nullptr;
    if (!item) return;

    // The callback holds its own pointer to the item, which keeps it alive as long as the popup
    // can call it.
    Callback<void()> buy = [item] { item->BuyItem(); };
    UI::UIData offer;
    if (DefsFunc::IsPackage(row->category)) {
        offer = {E_UIType::PackagePopupUI, UI::UIParamShopPackageData{row, item->StorePriceText(), buy, _pathInType}};
    } else if (row->category == ShopCategoryType::Subscribe) {
        offer = {E_UIType::SubscribePopupUI,
                 UI::UIParamShopSubscribeData{item->shopData, item->StorePriceText(), buy, _pathInType}};
        Callback<void()> bought{this, &ConnectPackageButton::_BuyComplete};
        item->onBuyComplete.add(bought);
        // The item can outlast the popup, so the listener is taken off on closing. Otherwise each
        // opening would add another one.
        offer.callBackCloseStart = [item, bought](UIBase&) { item->onBuyComplete.remove(bought); };
    } else {
        return;
    }
    UIManager::Instance().Show(offer);
}

void ConnectPackageButton::_BuyComplete() {
    UIManager::Instance().Close(E_UIType::SubscribePopupUI);
    UIManager::Instance().Close(E_UIType::TravelerUI);
}
