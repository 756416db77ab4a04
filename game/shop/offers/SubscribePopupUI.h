#pragma once

#include "game/ui/UIBase.h"
#include "game/ui/UIParam.h"
#include "game/ui/params/ShopParams.h"

class LocalFont;
class OfferStage;
class ProductList;

/// The offer of the subscription, with its terms.
class SubscribePopupUI : public UIBase {
public:
    FIELDS(SubscribePopupUI, stage, products, priceText, subscribeBtn, cancelBtn)
    OPERATIONS(SubscribePopupUI, OnClickBtnSubscribe, OnClickLink)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnClickBtnSubscribe();
    /// The store's guide, the terms of service and of use, the privacy policy, the store's list of subscriptions.
    void OnClickLink(int link);

private:
    void _OnPurchase();

    Ref<OfferStage> stage;
    Ref<ProductList> products;
    Ref<LocalFont> priceText;
    Ref<Object> subscribeBtn, cancelBtn;
    UI::UIParamShopSubscribeData _subscribeData;
};
