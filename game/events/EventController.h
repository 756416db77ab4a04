#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Json.h"
#include "engine/render/Sprite.h"
#include "game/data/Enumerations.h"
#include "game/events/games/BingoRules.h"
#include "game/events/games/BoardRules.h"
#include "game/events/games/FactoryRules.h"
#include "game/events/games/GachaPongRules.h"
#include "game/events/games/LotteryBoxRules.h"
#include "game/events/games/MagicPotRules.h"
#include "game/events/games/MatchCardRules.h"
#include "game/events/games/ShootingStarRules.h"
#include "game/events/games/ZodiacStarRules.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/Singleton.h"
#include "game/framework/loop/GameRoutine.h"
#include "game/framework/loop/IGameNewDay.h"
#include "game/items/MaterialElement.h"
#include "game/state/records/ItemRecords.h"

#include <memory>
#include <optional>

class EventBaseUI;
class EventQuestElement;
namespace DataObject {
struct LocalEventData;
}
namespace WAS::Object {
struct ServerEventInfo;
}

/// The events that the server has running. While it can't be reached none runs: questions about one are answered with
/// nothing, and changes are not made.
///
/// It is no GameController, whose Init comes with the world: events begin when the tutorial has come far enough.
class EventController : public GameRoutine<Pebblestone::SingletonMB<EventController>>,
                        public IGameNewDay,
                        public BoardRules,
                        public MatchCardRules,
                        public ShootingStarRules,
                        public ZodiacStarRules,
                        public LotteryBoxRules,
                        public GachaPongRules,
                        public MagicPotRules,
                        public BingoRules,
                        public FactoryRules {
public:
    FIELDS(EventController)
    using EventRewardInfo = DefsValue::EventRewardInfo;

    static inline bool takePlace = true; ///< scripts can do without events and seasons

    // The schedule
    /// Forgets the events, and asks the server for them.
    void Init();
    void Execute(float fElapsed) override;
    /// Asks anew: offers begin too.
    void BeginDay() override { _nextLoad = _hasBegun ? 0 : never; }
    bool IsLoading() const { return _loading.running(); }

    Found<CurrentEventInfo> GetRunningEvent(int eventId) const;
    bool IsAnyEventOn() const;
    bool IsSpecificEventOn(int eventId) const { return bool(GetRunningEvent(eventId)); }
    bool IsSpecificEventOn(int eventId, Event_Game_Type checkType) const;
    Found<CSVData::EventData> GetEventData(int eventId) const;
    Found<CSVData::EventConstantData> GetEventConstantData(int eventId) const;
    /// Whoever changes it calls UpdateEventInfo.
    Found<DataObject::LocalEventData> GetEventLocalData(int eventId) const;
    double GetRemainEventTime(int eventId) const; ///< in seconds
    double GetEventEndTime(int eventId) const;
    /// None while the server can't be reached.
    std::optional<std::vector<int>> GetOpenedEventIdList() const;
    std::optional<std::vector<int>> GetAllEventIds() const { return GetOpenedEventIdList(); }
    /// An event that has two whole days left, or less; -1 for none.
    int GetEndSoonEventId() const;
    int GetEventMainMaterialId(int eventId) const;

    // Saving
    /// Writes the record, which goes to the server within half a minute, or when the game is left.
    void UpdateEventInfo(int eventId);
    /// Sends the player's progress in all running events to the server.
    void UpdateAllEventInfo();
    /// Has the player's own save sent, after something was given or spent.
    void UpdateUdataInfo();

    // Quests
    void SetNewEventQuest(int eventId, int slotCnt, bool isFree, bool doUpdate);
    std::vector<Ref<EventQuestElement>> GetCurrentEventQuests(int eventId) const;
    std::vector<Ref<EventQuestElement>> GetCurrentAllEventQuests() const;
    void UpdateEventQuest(EventQuestElement& questElement);
    void GetEventQuestReward(EventQuestElement& questElement, bool isBingo);
    static EventRewardInfo QuestRewardOf(int questId, bool isBingo);
    double GetEventQuestRefreshRemainTime(int eventId) const;
    double GetEventRefreshRemainTime(int eventId) const; ///< of the capsules
    /// The quests are others now. With `reset` the wait for the next free ones begins.
    void _SetEventQuestRefreshCoolTime(int eventId, bool reset);

    // Rewards
    // The player has it at once, while the counters learn of money when TellOf() lets it fly there. Answers it with
    // what came instead.
    EventRewardInfo GetEventReward(int eventId, const EventRewardInfo& rewardInfo, E_GetItemPrice getItemType,
                                   int priceId, bool clearRewardInfo, bool doSave);
    EventRewardInfo GetEventReward(int eventId, const EventRewardInfo& rewardInfo,
                                   bool doSave); ///< without a line in the log
    /// Grants, logs and saves what was drawn or bought with so much of that, and answers what was given; for a recipe
    /// its place in the list counts. A box of chance is opened, but logged as a box.
    EventRewardInfo GiveDrawn(int eventId, const EventRewardInfo& reward, E_GetItemPrice priceType, int priceCount);
    static void TellOf(const EventRewardInfo& shown, Ref<Object> from = {});
    void GetEventEndReward(int eventId, int rewardId);
    /// The decoration that its points earn. False for who can't have it.
    bool TakeEventDeco(int eventId);
    bool IsEventRewardInfoExist(int eventId) const;
    void UpdateEventRewardDuplicateCheck(int eventId, int rewardItemId, int rewardItemAmount);
    int GetEventRewardDuplicateCheckCount(int eventId, int rewardItemId) const;
    static Asset<Sprite> GetEventRewardItemIcon(Event_Reward_Type type, int id);
    static Phrase GetEventRewardItemName(Event_Reward_Type type, int id);
    static EventRewardInfo SelectEventRandomReward(int groupId);
    /// What the running events drop for that kind of play; the caller grants it.
    std::vector<MaterialElement> GetEventPlayRewardMaterial(Event_Play_Reward_Type categoryType);

    // Packages
    bool IsEventPackageExist(int eventId, int idx) const { return GetEventPackageId(eventId, idx) != -1; }
    int GetEventPackageId(int eventId, int idx) const; ///< -1 unless it can still be bought
    double GetEventPackageRemainTime(int eventId, int packageId) const;
    std::optional<std::vector<int>> GetEventPackageIdList() const; ///< none without events

    // The screen
    Ref<EventBaseUI> _connectedEventUI; ///< none while no screen of an event is open
    void ConnectEventUI(EventBaseUI& eventUI);
    void CutConnectEventUI();
    Ref<EventBaseUI> GetConnectedEventUI() const { return _connectedEventUI; }
    int GetCurrentEventUIId() const; ///< -1 for none
    /// Whether something waits for the player there.
    bool _CheckIsEventMarkOn(const CurrentEventInfo& info) const;

private:
    using Info = std::shared_ptr<CurrentEventInfo>;
    using Scheduled = WAS::Object::ServerEventInfo;

    void onCreate() override;
    void onPause(bool bPause) override;
    void _onServerStateChange();
    void _FollowConnection();

    /// Whoever played what is over is told so, though nothing may be left of it.
    Routine _Load(bool wasPlayed);
    // A reply that is not whole changes nothing: it would look like the end of what it should tell of.
    std::optional<std::vector<Scheduled>> _TakeSchedule(const Json& reply, bool wasPlayed); ///< what is to be played
    bool _TakeSeason(const Json& reply);
    Info _TakeProgress(const Scheduled& run, const Json& reply);
    void _CheckShowRefundEventMaterialUI(const std::vector<int>& runningIds, bool haveEventsEnded);

    void _RefillDay();
    void _SetEventByTypeAndId(CurrentEventInfo& info);
    void _SetEventQuestInfo(CurrentEventInfo& info);
    static void _SetPackages(CurrentEventInfo& info);

    void _SaveWhenDue(CurrentEventInfo& info);

    void _ShowButton(const CurrentEventInfo& info) const;
    void _ShowButtons() const;
    void _OnChangeEventCraftMaterial(int itemId);

    std::vector<Info> _currentEventsDic; ///< in the order of the schedule
    Found<CSVData::EventSeasonData> _season;
    bool _hasBegun = false;
    Routine _loading;
    static constexpr double never = std::numeric_limits<double>::infinity();
    double _nextLoad = never; ///< when the server is to be asked again
    bool _isFirstOpen = false;
    MessageListeners _messages;
};
