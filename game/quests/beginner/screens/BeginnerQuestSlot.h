/*
 * Declares the row that shows one beginner quest and lets the player claim its reward or go where
 * it can be done.
 */
#pragma once

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "game/Engine.h"

class BeginnerQuestElement;
class ClaimButton;
class LocalFont;
class QuestGauge;

/// The row of one beginner quest: ahead, on, or done.
class BeginnerQuestSlot : public Component {
public:
    FIELDS(BeginnerQuestSlot, lockQuest, playQuest, endQuest, body, questIdxText, descText, gauge, rewardBtn,
           shortcutBtn)
    OPERATIONS(BeginnerQuestSlot, OnClickGetReward, OnClickBeginnerQuestShortCut)

    void Init(BeginnerQuestElement& element, int number);
    void OnClickGetReward();
    void OnClickBeginnerQuestShortCut();

private:
    // Reads _questElement without a test, so Init sets that first.
    void _ShowProgress();

    Ref<Object> playQuest, endQuest, shortcutBtn;
    Ref<Image> lockQuest;
    Ref<CanvasGroup> body;
    Ref<LocalFont> questIdxText, descText;
    Ref<QuestGauge> gauge;
    Ref<ClaimButton> rewardBtn;
    // Refers to an element of the controller's list; null before Init.
    Ref<BeginnerQuestElement> _questElement;
};
