/*
 * Shows the discount on the one package that is on sale. The percentage is divided into a fraction
 * first, so 30 is passed on as 0.3.
 */
#include "game/shop/screens/PackageSaleTag.h"

#include "game/framework/localization/LocalFont.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(PackageSaleTag)

void PackageSaleTag::show(int shopId) {
    const LocalUserInfo& player = *LocalUserInfo::Instance();
    object().setShown(player.IsShopPackageSaleOn() && player.GetShopPackageSaleId() == shopId);
    tagTxt->showPlain("-{0}", Phrase::percent(player.GetShopPackageSalePercent() / 100.));
}
