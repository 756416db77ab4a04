#pragma once

#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

class PayButton;

/// Offers a boost of tokens: for a ticket of the season or rubies, or every so often for an ad.
class TokenBoostingUI : public UIBase {
public:
    FIELDS(TokenBoostingUI, speedTxt, amountTxt, autoTxt, ticketTimeTxt, adTimeTxt, buyBtn, hasCountTxt, adBtn, adPause,
           remainAdTxt)
    OPERATIONS(TokenBoostingUI, OnClickBoostingNormal, OnClickAdsBoosting)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnClickBoostingNormal();
    Routine OnClickAdsBoosting();

private:
    struct Price _Price() const;
    void _ShowAdOffer();

    Ref<LocalFont> speedTxt, amountTxt, autoTxt, ticketTimeTxt, adTimeTxt, hasCountTxt, remainAdTxt;
    Ref<PayButton> buyBtn;
    Ref<Object> adBtn, adPause;
    int _ticketID = 0;
    float _normalValue = 0, _adValue = 0; ///< seconds
};
