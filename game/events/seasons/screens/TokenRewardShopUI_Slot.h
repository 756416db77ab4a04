/*
 * Declares a row of the season's shop list, filled by Init and asked to trade by its button.
 */
#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/data/tables/Rows.h"
#include "game/framework/localization/LocalFont.h"

class RewardIcon;
class TokenUI;

/// One offer of a season's shop.
class TokenRewardShopUI_Slot : public Component {
public:
    FIELDS(TokenRewardShopUI_Slot, rewardItem, rewardTitleTxt, descTxt, buyBtn, buyValueTxt, buyValueImg, clearBuyBtn,
           lockItemSlot)
    OPERATIONS(TokenRewardShopUI_Slot, OnClickGetReward)

    void Init(const CSVData::EventTokenShopRewardData& data, TokenUI& tokenEventUI);

private:
    void OnClickGetReward();

    Ref<RewardIcon> rewardItem;
    Ref<LocalFont> rewardTitleTxt, descTxt, buyValueTxt;
    Ref<Button> buyBtn;
    Ref<Image> buyValueImg;
    // Never shown together: the first needs no trades left, the second at least one.
    Ref<Object> clearBuyBtn, lockItemSlot;
    // Set by Init, which must run before a click can reach OnClickGetReward.
    Found<const CSVData::EventTokenShopRewardData> currData;
};
