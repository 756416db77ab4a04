#pragma once

#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"
#include "game/ui/params/ShopParams.h"

class ConnectPackageButton;
class PayButton;

/// Offers a boost of hearts: for a ticket, for rubies, or a short one for nothing and a longer one for an ad.
class AdBoostingUI : public UIBase {
public:
    FIELDS(AdBoostingUI, speedTxt, amountTxt, autoTxt, adOffer, normalTimeTxt, adTimeTxt, paidOffer, paidTimeTxt,
           buyBtn, saleTag, fullPriceTxt, packageBtn)
    OPERATIONS(AdBoostingUI, OnClickAdsBoostingNormal, OnClickAdsBoosting)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnClickAdsBoostingNormal();
    Routine OnClickAdsBoosting();

private:
    bool _IsAdPriced() const { return heartBoostingData.priceType == DefsValue::E_MoneyType::Ads; }
    bool _HasTicket() const;
    struct Price _Price() const;
    void _Leave(); ///< and the shop behind it
    void _Complete(int seconds);

    Ref<LocalFont> speedTxt, amountTxt, autoTxt, normalTimeTxt, adTimeTxt, paidTimeTxt, fullPriceTxt;
    Ref<Object> adOffer, paidOffer, saleTag;
    Ref<PayButton> buyBtn;
    Ref<ConnectPackageButton> packageBtn;

    UI::UIParamShopHeartBoostingPopupData heartBoostingData;
    float _normalValue = 0, _adValue = 0; ///< seconds
};
