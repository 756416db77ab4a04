/*
 * Declares the slot for a step of the coin pass, with its texts, its reward icon and the objects
 * for its states.
 */
#pragma once

#include "engine/fields/Found.h"
#include "game/Engine.h"
#include "game/minigames/CoinPass.h"

class LocalFont;
class RewardIcon;

/// One step of the coin pass.
class MiniGameRewardSlot : public Component {
public:
    FIELDS(MiniGameRewardSlot, stepTxt, stepCanGetObj, needPointTxt, rewardNameTxt, reward, notGetObj, canGetBtnObj,
           endGetObj)
    OPERATIONS(MiniGameRewardSlot, OnClickGetReward)

    void Init(int slotIdx);
    void OnClickGetReward();

private:
    Ref<LocalFont> stepTxt, needPointTxt, rewardNameTxt;
    Ref<RewardIcon> reward;
    Ref<Object> stepCanGetObj, notGetObj, canGetBtnObj, endGetObj;

    // Set by Init and read on a claim, so Init has to come first.
    Found<CoinPass::Step> _rewardData;
};
