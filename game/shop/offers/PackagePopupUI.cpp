/*
 * Fills the window of one package from its shop row and leaves the purchase to the action that
 * came with the parameter. It keeps its own copy of that parameter, because the buy button needs
 * both row and action later. The stage must be shown before the letters, which take their guest
 * from it.
 */
#include "game/shop/offers/PackagePopupUI.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/ShopProductData.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/sound/SoundManager.h"
#include "game/shop/ShopManager.h"
#include "game/shop/offers/OfferLetters.h"
#include "game/shop/offers/OfferStage.h"
#include "game/shop/offers/ProductList.h"
#include "game/shop/screens/LimitPackageTimer.h"
#include "game/shop/screens/PackageSaleTag.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIBase.h"
#include "game/ui/UIParam.h"
#include "game/ui/Words.h"
#include "game/ui/params/ShopParams.h"

#include <algorithm>

COMPONENT(PackagePopupUI)

void PackagePopupUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideLobby());
    _packageData = *param.as<UI::UIParamShopPackageData>();
    const CSVData::ShopData& row = *_packageData.shopData;
    LocalUserInfo& player = *LocalUserInfo::Instance();
    player.RemovePackageNewMark(row.id);

    titleText->showPhrase(row.GetLocalName());
    // A limit of 0 hides the line. With a limit of 3 and 1 bought, it tells of 2.
    descText->object().setShown(row.limit_count > 0);
    descText->show("local_shop_package_buy_limit",
                   row.limit_count - player.GetPackageBuyItemCount(row.id, row.etc_value));
    timer->show(ShopManager::Instance()->GetOfferRemainTime(row));
    packageSale->show(row.id);
    diaBonus->setShown(row.bonus_mileage > 0);
    diaBonusAmount->showPlain("+{0}", row.bonus_mileage);
    priceText->showPlain(_packageData.priceText);
    stage->show(row);
    letters->show(stage->guest());
    const auto contents = CSVDataManager::Instance().GetShopProductList(row.ProductGroupId());
    products->show(contents);
    // The rows are pointers, which the projection sees through, while the iterator needs the
    // second dereference below. Of several tracks only the first is played.
    auto track = std::ranges::find(contents, E_ShopProductType::BGM, &CSVData::ShopProductData::product_type);
    if (track != contents.end()) keep(playMusic((*track)->product_id));
}

void PackagePopupUI::OnClickBtnBuy() {
    // An offer without an end has no remaining time, and the 1 lets it pass. At 0 or less the
    // offer ran out while the window stood open, so it closes and buys nothing.
    if (ShopManager::Instance()->GetOfferRemainTime(*_packageData.shopData).value_or(1) <= 0) return Close();
    _packageData.buyAction();
}
