#include "game/lobby/notices/MenuPackageNoticeButton.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/PackageUnlockData.h"
#include "game/data/tables/ShopData.h"
#include "game/framework/localization/TimeUnits.h"
#include "game/framework/time/GameTimer.h"
#include "game/shop/ShopManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/Words.h"
#include "game/ui/params/ShopParams.h"

COMPONENT(MenuPackageNoticeButton)

double MenuPackageNoticeButton::RemainTime(const CSVData::ShopData& package) {
    if (package.product_item_type == ShopProductItemType::Server_Package)
        return ShopManager::Instance()->GetServerPackageRemainTime(package.id);
    auto timer = LocalUserInfo::Instance()->GetLimitedItem(package.id, package.etc_value);
    return timer ? timer->expiredTime - GameTimer::Instance().CurrentTime() : 0;
}

void MenuPackageNoticeButton::Show(Found<CSVData::ShopData> shopData) {
    _shopData = shopData;
    CSVDataManager& tables = CSVDataManager::Instance();
    auto unlock = shopData->etc_value < 1 ? tables.GetPackageUnlockData(shopData->id)
                                          : tables.GetEventPackageUnlockData(shopData->id, shopData->etc_value);
    packageIcon->setSprite(unlock ? unlock->Icon() : shopData->GetIcon());
    object().show();
    _Refresh();
}

int MenuPackageNoticeButton::ShopId() const { return object().shown() ? _shopData->id : 0; }

void MenuPackageNoticeButton::Execute(float dt) {
    _passedTime += dt;
    if (_passedTime >= 0.5f) _Refresh();
}

void MenuPackageNoticeButton::_Refresh() {
    _passedTime = 0;
    double left = RemainTime(*_shopData);
    if (left <= 1 || !LocalUserInfo::Instance()->IsCanPackageBuy(_shopData->id, _shopData->etc_value))
        return object().hide();
    remainTimeText->setText(timeText(int64_t(left), TimeStyle::Clock));
}

void MenuPackageNoticeButton::OnClickBtnOpenPackage() {
    ShopManager& shop = *ShopManager::Instance();
    if (isOnlineOrTell() && shop.IsStoreReadyOrTell())
        shop.OpenPackagePopupUI(PackageSubscribePathInType::Direct, _shopData);
}
