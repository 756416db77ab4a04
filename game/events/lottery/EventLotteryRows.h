/*
 * Two kinds of rows for the lottery's sheets, each of which remembers one number from its last
 * Show and hands it to the screen above when clicked. Show must therefore run before a click means
 * anything.
 */
#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/data/tables/Rows.h"
#include "game/framework/localization/LocalFont.h"

/// The tickets of one grade, and the way to open them: `lottery-reward`.
class EventLotteryReward : public Component {
public:
    FIELDS(EventLotteryReward, rewardIcon, rewardAmountTxt, rewardNameTxt, ticketCurrentCountTxt, getCountTxt,
           canGetBtn, endObj, poolBtn, poolMark)
    OPERATIONS(EventLotteryReward, OnClickGetReward, OnClickShowItemPool)

    void Show(int eventId, int grade);

private:
    void OnClickGetReward();
    void OnClickShowItemPool();

    Ref<Image> rewardIcon;
    Ref<LocalFont> rewardNameTxt, ticketCurrentCountTxt, getCountTxt;
    Ref<Button> canGetBtn, poolBtn;
    Ref<LocalFont> rewardAmountTxt;
    Ref<Object> endObj, poolMark;
    // From 1 to 6 once the screen has filled its list; 0 before.
    int _grade = 0;
};

/// One of the best rewards, among which the player chooses: `lottery-character`.
class EventLotteryCharacter : public Component {
public:
    FIELDS(EventLotteryCharacter, characterImg, nameTxt, amountTxt, stateTxt, puzzleEventMark, selectBtn)
    OPERATIONS(EventLotteryCharacter, OnClickSelectCharacter)

    void Show(const CSVData::EventLotteryBoxPoolData& reward);

private:
    void OnClickSelectCharacter();

    Ref<Image> characterImg;
    Ref<LocalFont> nameTxt, amountTxt, stateTxt;
    Ref<Object> puzzleEventMark;
    Ref<Button> selectBtn;
    // The id of the row in the pool, not of the reward in it: the screen looks the row up again by
    // this when the card is chosen.
    int _dataId = 0;
};
