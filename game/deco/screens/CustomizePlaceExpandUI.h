#pragma once

#include "game/camera/CameraMoveData.h"
#include "game/rewards/Price.h"
#include "game/ui/UIBase.h"

class LocalFont;
class PayButton;
class RewardRow;

/// The next piece of the island, before it is bought.
class CustomizePlaceExpandUI : public UIBase {
public:
    FIELDS(CustomizePlaceExpandUI, _tfName, _tfInviteValue, _tfPointValue, rewards, buyBtn)
    OPERATIONS(CustomizePlaceExpandUI, OnClickBuyPlace)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    void OnClickBuyPlace();

private:
    Ref<LocalFont> _tfName, _tfInviteValue, _tfPointValue;
    Ref<RewardRow> rewards;
    Ref<PayButton> buyBtn;
    Price _price;
    bool _isPreviewed = false; ///< no longer once it is bought
};
