#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "game/Engine.h"

class EventQuestElement;

/// One patch of the sail with its quest: `bingo-piece`. Once the reward is taken the patch itself shows it, and this
/// has nothing more to say.
class EventBingoPiece : public Component {
public:
    FIELDS(EventBingoPiece, rewardIcon, questSlider, notGetBg, canGetBg)
    OPERATIONS(EventBingoPiece, OnClickShowEventQuestInfo)

    void Init(EventQuestElement& quest, int slotNum);
    void UpdateInfo();
    int SlotNum() const { return _slotNum; }
    Ref<EventQuestElement> GetEventQuestElement() const { return _questElement; }

private:
    void OnClickShowEventQuestInfo();

    Ref<Image> rewardIcon;
    Ref<Slider> questSlider;
    Ref<Object> notGetBg, canGetBg; ///< the second once the reward waits
    Ref<EventQuestElement> _questElement;
    int _slotNum = 0;
};
