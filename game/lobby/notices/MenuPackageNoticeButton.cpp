/*
 * Shows one package with its icon and a countdown, and hides itself when the offer ends or can no
 * longer be bought. Being shown is its only mark of use: a hidden button counts as spare until
 * Show gives it another package.
 */
#include "game/lobby/notices/MenuPackageNoticeButton.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/PackageUnlockData.h"
#include "game/data/tables/ShopData.h"
#include "game/framework/localization/TimeUnits.h"
#include "game/shop/ShopManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/Words.h"
#include "game/ui/params/ShopParams.h"

COMPONENT(MenuPackageNoticeButton)

void MenuPackageNoticeButton::Show(Found<CSVData::ShopData> shopData) {
    _shopData = shopData;
    CSVDataManager& tables = CSVDataManager::Instance();
    // From 1 on, etc_value is part of the key into the event table. If no row is found, the
    // package's own icon serves.
    auto unlock = shopData->etc_value < 1 ? tables.GetPackageUnlockData(shopData->id)
                                          : tables.GetEventPackageUnlockData(shopData->id, shopData->etc_value);
    packageIcon->setSprite(unlock ? unlock->Icon() : shopData->GetIcon());
    object().show();
    _Refresh();
}

// Visibility is asked first, so _shopData isn't read while the button is hidden.
int MenuPackageNoticeButton::ShopId() const { return object().shown() ? _shopData->id : 0; }

void MenuPackageNoticeButton::Execute(float dt) {
    _passedTime += dt;
    // The countdown is rewritten about twice a second, not every frame.
    if (_passedTime >= 0.5f) _Refresh();
}

void MenuPackageNoticeButton::_Refresh() {
    _passedTime = 0;
    double left = ShopManager::Instance()->GetOfferRemainTime(*_shopData).value_or(0);
    // A last second or less counts as over, and so does a missing time, which reads as 0.
    if (left <= 1 || !LocalUserInfo::Instance()->IsCanPackageBuy(_shopData->id, _shopData->etc_value))
        return object().hide();
    remainTimeText->setText(timeText(int64_t(left), TimeStyle::Clock));
}

void MenuPackageNoticeButton::OnClickBtnOpenPackage() {
    ShopManager& shop = *ShopManager::Instance();
    if (isOnlineOrTell() && shop.IsStoreReadyOrTell())
        shop.OpenPackagePopupUI(PackageSubscribePathInType::Direct, _shopData);
}
