/*
 * Declares the slot that shows one quest and claims its reward, for bingo and other events alike.
 */
#pragma once

#include "engine/ui/Slider.h"
#include "game/framework/localization/LocalFont.h"

class ClaimButton;
class EventQuestElement;

/// One quest of an event: `event-quest`.
class EventQuestSlot : public Component {
public:
    FIELDS(EventQuestSlot, descText, countText, questSlider, getRewardBtn, compeleteObj, shortcutMark)
    OPERATIONS(EventQuestSlot, OnClickGetReward, OnClickEventQuestShortCut)

    void Init(EventQuestElement& questElement, bool isBingo);
    // Has to be called whenever the quest has changed, as the slot does not watch it.
    void UpdateInfo();
    Callback<void()> onUpdate; ///< of the bingo cell whose quest it shows

private:
    void OnClickGetReward();
    void OnClickEventQuestShortCut();

    Ref<LocalFont> descText, countText;
    Ref<Slider> questSlider;
    Ref<ClaimButton> getRewardBtn;
    Ref<Object> compeleteObj, shortcutMark;
    // Unset until Init, and the slot works on the caller's quest, not on a copy.
    Ref<EventQuestElement> _questElement;
    // Picks which reward belongs to the quest, both when shown and when claimed.
    bool _isBingo = false;
};
