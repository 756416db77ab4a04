#pragma once

#include "engine/ui/Image.h"
#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

class ClaimButton;
class CommonShowHideUI;
class LocalFont;
class PayButton;
class QuestElement;
class QuestGauge;
class RewardIcon;

/// The main quest on its card, and the question whether to skip it for dia.
class QuestUI_Normal : public Component {
public:
    FIELDS(QuestUI_Normal, progress, allDone, questIcon, numberTxt, descTxt, gauge, rewardBtn, helpBtn, shortcutBtn,
           skipBtn, unskippableTxt, hurry, skipPopup, skipReward, confirmSkipBtn)
    OPERATIONS(QuestUI_Normal, OnClickSkip, OnClickForceDiaClear)

    /// Follows the quest until RemoveQuestInfo.
    void InitQuestInfo();
    void RemoveQuestInfo();
    void TakeReward();

    bool CloseSkip(); ///< false when its question was not open
    void OnClickSkip();
    void OnClickForceDiaClear();

private:
    void _Refresh();
    void _ShowSkip();

    Ref<Object> progress, allDone, helpBtn, shortcutBtn, unskippableTxt, hurry;
    Ref<CommonShowHideUI> skipPopup;
    Ref<Image> questIcon;
    Ref<LocalFont> numberTxt, descTxt;
    Ref<QuestGauge> gauge;
    Ref<ClaimButton> rewardBtn;
    Ref<PayButton> skipBtn, confirmSkipBtn;
    Ref<RewardIcon> skipReward;

    Ref<QuestElement> _questElement;
    MessageListeners _messages;
};
