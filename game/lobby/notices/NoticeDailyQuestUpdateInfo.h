#pragma once

#include "engine/ui/Image.h"
#include "game/Engine.h"

#include <deque>

class DailyRequestUI_ProgressSlot_Condition;

/// Shows for a while who has made a request for what has just arrived, and how much of it the player has now. One
/// request after the other, each once the lobby is free.
class NoticeDailyQuestUpdateInfo : public Component {
public:
    FIELDS(NoticeDailyQuestUpdateInfo, _fPlayTime, requestNews, _travelerIcon, _conditionSlots)

private:
    void onCreate() override;
    void _OnArrival(int slotId);
    Routine _PlayNotices();
    bool _SetData(int slotId);

    float _fPlayTime = 2;
    Ref<Object> requestNews;
    Ref<Image> _travelerIcon;
    std::vector<Ref<DailyRequestUI_ProgressSlot_Condition>> _conditionSlots;

    std::deque<int> _slotIds; ///< the one that is shown first
    double _closesAt = 0;     ///< on the game's clock
    Routine _playing;
};
