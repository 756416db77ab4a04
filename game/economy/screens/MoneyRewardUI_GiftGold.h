#pragma once

#include "engine/math/BigInteger.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

class ConnectPackageButton;

/// The whale's gift: a share of it as it is, or a larger one after an ad.
class MoneyRewardUI_GiftGold : public UIBase {
public:
    FIELDS(MoneyRewardUI_GiftGold, normalValueTxt, adValueTxt, adRateTxt, packageBtn)
    OPERATIONS(MoneyRewardUI_GiftGold, OnClickGetReward, OnClickGetRewardAd)

    void OnOpenStart(const UI::UIParam& param) override;
    /// The package that raises the gift may have been bought meanwhile: it is offered right here.
    void OnUpdateUI(const UI::UIData&) override { _Reckon(); }
    void OnClickGetReward();
    Routine OnClickGetRewardAd();

private:
    void _Reckon();
    bool _Claim(const BigInteger& amount);

    Ref<LocalFont> normalValueTxt, adValueTxt, adRateTxt;
    Ref<ConnectPackageButton> packageBtn;
    BigInteger _normalValue, _adValue;
};
