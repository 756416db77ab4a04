/*
 * Runs the popup that announces a package, from opening to its ways out. OnOpenStart looks up the
 * row and fills the widgets; closing, opening the package and ticking the toggle then all end in
 * _FlyToShop, which closes the window and sends off the icon. They share _shopData, which must
 * hold a row by then. Close also asks the lobby for its next notice, while opening the package
 * does not.
 */
#include "game/shop/offers/PackageAlarmUI.h"

#include "engine/motion/Sequence.h"
#include "engine/ui/Toggle.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/ShopProductData.h"
#include "game/framework/MessageSender.h"
#include "game/framework/localization/LocalFont.h"
#include "game/lobby/MenuUI.h"
#include "game/shop/ShopManager.h"
#include "game/shop/offers/OfferStage.h"
#include "game/shop/screens/LimitPackageTimer.h"
#include "game/shop/screens/PackageRewardSlot.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIBase.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIParam.h"
#include "game/ui/Words.h"
#include "game/ui/params/ShopParams.h"

#include <algorithm>

COMPONENT(PackageAlarmUI)

void PackageAlarmUI::Init() { toggle->changed.add(this, &PackageAlarmUI::_OnDoNotSee); }

void PackageAlarmUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    const int shopId = param.as<UI::UIParamShopPackageAlarmData>()->shopId;
    // Removed before the lookup, so that an id without a row is dropped from the waiting alarms
    // too.
    LocalUserInfo::Instance()->RemovePackagePopupAlarmData(shopId);
    _shopData = CSVDataManager::Instance().GetShopData(shopId);
    // The base's Close, because this class's own would read the missing row in _FlyToShop.
    if (!_shopData) return UIBase::Close();
    keep(hideQuestNotice());
    titleText->showPhrase(_shopData->GetLocalName());
    stage->show(*_shopData);
    PackageRewardSlot::ShowAll(*rewardSlot, CSVDataManager::Instance().GetShopProductList(_shopData->ProductGroupId()));
    timer->show(ShopManager::Instance()->GetOfferRemainTime(*_shopData), TimeStyle::Length);
    // Clears the tick of an earlier opening. _OnDoNotSee ignores false, so this saves nothing.
    toggle->setOn(false);
    hideRow->setShown(_shopData->popup_hide != PopupHideType::None);
    hideTxt->show(_shopData->popup_hide == PopupHideType::Daily ? "local_banner_one_day" : "local_shop_never_again");
}

void PackageAlarmUI::_FlyToShop(Callback<void()> then) {
    UIBase::Close();
    MessageSender::Instance().ItemAcquireIconEffect(DefsValue::E_UnlockNoticeType::Package, _shopData->id, {}, 1, true,
                                                    0, then);
}

void PackageAlarmUI::Close() {
    // Makes a second call harmless, such as the delayed one from _OnDoNotSee when the window has
    // already gone.
    if (!IsOpen()) return;
    _FlyToShop({});
    if (auto lobby = UIManager::Instance().menuUI) lobby->alarmNoticeInfo->ShowFirstOpenUI();
}

void PackageAlarmUI::OnClickBtnOpenPackage() {
    if (!isOnlineOrTell() || !ShopManager::Instance()->IsStoreReadyOrTell()) return;
    // The row is captured by itself and not through this, as the window is closed before the step
    // is handed on.
    _FlyToShop(
        [row = _shopData] { ShopManager::Instance()->OpenPackagePopupUI(PackageSubscribePathInType::Direct, row); });
}

void PackageAlarmUI::_OnDoNotSee(bool isOn) {
    if (!isOn) return;
    DataObject::User& user = LocalUserInfo::Instance()->User;
    // Daily goes to the list for one day, and every other value to the lasting one.
    auto& hidden = _shopData->popup_hide == PopupHideType::Daily ? user.oneDayPopupList : user.everSeePopupList;
    // Ids are kept as text and once each: if 12 is already listed, ticking again adds nothing.
    if (std::string id = std::to_string(_shopData->id); std::ranges::count(hidden, id) == 0) hidden.push_back(id);
    LocalUserInfo::Instance()->SaveLocalUserData();
    keep(blockInput()); // for a finger on its way to the close button, behind which the offer waits in the lobby
    sequence().wait(0.6f).call(this, &PackageAlarmUI::Close);
}
