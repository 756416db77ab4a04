#pragma once

#include "engine/fields/Json.h"
#include "engine/math/Color.h"
#include "game/framework/loop/GameController.h"
#include "game/framework/loop/IGameNewDay.h"
#include "game/net/WASPacket.h"
#include "game/quests/daily/DailyRequestQuestSlot.h"

namespace Message {
struct TravelerInvite;
struct TravelOpen;
} // namespace Message

/// What travelers ask for each day. The server keeps a copy, and nothing can be done before that was heard.
class DailyRequestQuestController : public GameController<DailyRequestQuestController>, public IGameNewDay {
public:
    FIELDS(DailyRequestQuestController, _travelerColors)

    Event<int> onArrival; ///< of a thing that the request of this slot still needed

    void Init() override;
    void Release() override { _messages.StopListening(); }

    bool IsDailyRequestOpenContent() const { return _isDailyRequestOpenContent; }
    /// The slots have been read from the save or dealt anew. Before that they are blank, and must not be saved.
    bool IsDayUnderWay() const { return _isDayUnderWay; }
    std::deque<DailyRequestQuestSlot>& DailyRequestQuestSlotList() { return _dailyRequestQuestSlotList; }
    Ref<DailyRequestQuestSlot> GetQuestSlot(int slot_id);
    Ref<DailyRequestQuestSlot> GetClearDailyQuest(); ///< the first whose reward waits
    static CSVData::Rows<CSVData::TravelerQuestConditionData> GetConditionPoolList(int slotIdx);
    Color GetTravelerColor(int traveler_id) const;

    /// Gets another request of the same traveler, for rubies.
    void ResetQuest(Ref<DailyRequestQuestSlot> questSlot);
    void OpenDailyRequestUI();
    /// The player has looked at the requests of this day.
    void MarkDaySeen();
    /// The dot stands for the main quest too.
    void UpdateDailyRequestAlarm();

    void BeginDay() override;
    void ReallocateDailyQuest();
    void ForceReallocateDailyQuest();

    Routine LoadDailyRequestServerData(Urgency urgency = Urgency::Unseen);
    /// Sends the requests to the server with the save, which has what they have cost and brought.
    void SaveDailyRequestServerData();

private:
    void AddNewNormalDailyQuestTraveler(int addCnt);
    void _SyncDailyRequestData();
    void _OnLoaded(const Reply& reply);
    void _UpdateContentOpen(bool isOpen);
    void _OnTravelOpen(const Message::TravelOpen& opened);
    void _OnTravelerVisit(const Message::TravelerInvite& invited);
    bool _IsAnythingWaiting();

    std::vector<Color> _travelerColors;
    std::deque<DailyRequestQuestSlot> _dailyRequestQuestSlotList;
    bool _isDailyRequestOpenContent = false, _isDayUnderWay = false;
    MessageListeners _messages;
};
