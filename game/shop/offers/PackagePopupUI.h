/*
 * Declares the window for one package, which spreads its content over a stage, letters, a product
 * list, a timer and a sale tag.
 */
#pragma once

#include "game/ui/UIBase.h"
#include "game/ui/UIParam.h"
#include "game/ui/params/ShopParams.h"

// Names are enough here, as the class holds these only by Ref; the source file includes the full
// types.
class LimitPackageTimer;
class LocalFont;
class OfferLetters;
class OfferStage;
class PackageSaleTag;
class ProductList;

/// The offer of one package. Music that it sells plays while it is open.
class PackagePopupUI : public UIBase {
public:
    FIELDS(PackagePopupUI, titleText, descText, stage, letters, products, timer, packageSale, diaBonus, diaBonusAmount,
           priceText)
    OPERATIONS(PackagePopupUI, OnClickBtnBuy)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnClickBtnBuy();

private:
    Ref<LocalFont> titleText, descText, diaBonusAmount, priceText;
    Ref<OfferStage> stage;
    Ref<OfferLetters> letters;
    Ref<ProductList> products;
    Ref<LimitPackageTimer> timer;
    Ref<PackageSaleTag> packageSale;
    Ref<Object> diaBonus;
    // Set by OnOpenStart. OnClickBtnBuy reads its shopData untested, so it must not run earlier.
    UI::UIParamShopPackageData _packageData;
};
