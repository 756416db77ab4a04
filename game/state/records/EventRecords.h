/*
 * Describes the progress of events as plain records. LocalEventData has what the kinds of events
 * share, each kind derives from it and adds its own state, and LocalEvent keeps one list for each
 * kind. Puzzles are apart from these, in LocalPersonalEvent, with no common base. Many counts and
 * steps are text, and a start value of -1 keeps "not set" apart from a real 0.
 */
#pragma once

#include "engine/fields/Fields.h"
#include "engine/fields/RecordList.h"
#include "game/data/Enumerations.h"

// The progress of running events. The server keeps it; it is in no save of the device.

ENUM(Event_GameState, Ready, Playing, End)

namespace DataObject {

// How often one recipe was made; eventCraftInfoList of an event holds these.
struct LocalEventCraftCount {
    int craftId = 0;
    int craftCount = 0;

    FIELDS(LocalEventCraftCount, craftId, craftCount)
};

/// What every event has.
struct LocalEventData {
    bool isEventOn = false;
    // The event itself, while eventIdx tells its runs apart. When an event comes back under the
    // same eventId, the new run has another eventIdx, and waiting records are stored by that one.
    int eventId = -1;
    int eventIdx = -1; ///< which run of the event
    double refreshLastUpdate = 0;
    std::vector<std::string> questInfoList;
    // A number as text, which may outgrow an int; "0" and not empty, so that it can be read as a
    // number at once.
    std::string eventDecoPoint = "0";
    std::string rewardGetInfo;
    std::vector<int> eventEndRewardGetList;
    // Starts at -1, as 0 is a count that a player can reach by using up the ads.
    int adRemainCount = -1;
    // One text for the event as a whole; the counts of single recipes are in eventCraftInfoList.
    std::string eventCraftCount = "-1";
    engine::RecordList<LocalEventCraftCount> eventCraftInfoList;
    double dayBegun = 0; ///< when its plays of the day came back last

    FIELDS(LocalEventData, isEventOn, eventId, eventIdx, refreshLastUpdate, questInfoList, eventDecoPoint,
           rewardGetInfo, eventEndRewardGetList, adRemainCount, eventCraftCount, eventCraftInfoList, dayBegun)
};

// Needs nothing beyond the common fields. It is a type of its own so that LocalEvent can keep
// these events in a list of their own.
struct EventTypeMagicPotData : LocalEventData {

    FIELDS(EventTypeMagicPotData)
};

// The state of a board game: where the player stands, what lies on the spaces and which rewards
// are taken.
struct EventTypeAdvantureData : LocalEventData {
    bool startNewStage = false;
    // Stage and step start at "-1", but the board below at "1" and the position at "0": a new
    // record already stands at the beginning of the first board, without a stage.
    std::string currentBoardStageId = "-1";
    std::string currentBoardStageStep = "-1";
    std::string currentBoardId = "1";
    std::string currentBoardPosition = "0";
    Event_Grade_Type currentGrade{};
    bool currentBoardStageRewardShow = false;
    std::string currentRandomSpaceInfo;
    std::string currentEventSpaceInfo;
    std::string currentBoardSpriteInfo;
    std::vector<std::string> clearBoardRewardList;
    std::vector<std::string> currentSpecialDiceInfoList;
    // Apart from the inherited rewardGetInfo; the two texts are kept independently.
    std::string fixedRewardGetInfo;

    FIELDS(EventTypeAdvantureData, startNewStage, currentBoardStageId, currentBoardStageStep, currentBoardId,
           currentBoardPosition, currentGrade, currentBoardStageRewardShow, currentRandomSpaceInfo,
           currentEventSpaceInfo, currentBoardSpriteInfo, clearBoardRewardList, currentSpecialDiceInfoList,
           fixedRewardGetInfo)
};

// One card by its place in the grid. isMatched is stored with it, so a half-played round keeps
// what was found.
struct LocalEventMatchCardInfo {
    int posX = 0;
    int posY = 0;
    int characterId = 0;
    bool isMatched = false;
    Event_MatchCard_SpecialType specialType{};

    FIELDS(LocalEventMatchCardInfo, posX, posY, characterId, isMatched, specialType)
};

// Holds the round in progress as well as the totals: cards, state and time are all part of the
// record.
struct EventTypeMatchCardData : LocalEventData {
    std::string cardGameCurrentScore = "0";
    std::string boxOpenCount = "0";
    std::string cardGameCount = "-1";
    std::string oneDayLimit = "-1";
    std::string currentRound = "1";
    // Both lists hold whole cards, not references to one another, so a change to a card in one
    // does not show in the other.
    std::vector<LocalEventMatchCardInfo> currentRoundCardSetList;
    std::vector<LocalEventMatchCardInfo> currentRoundCardDeleteList;
    Event_GameState currentGameState{};
    float cardGameMaxTime = 0;
    // A length of time like cardGameMaxTime, not a moment; it stays as it is while the record lies
    // stored.
    float cardGameRemainTime = 0;
    bool canContinueByAd = false;

    FIELDS(EventTypeMatchCardData, cardGameCurrentScore, boxOpenCount, cardGameCount, oneDayLimit, currentRound,
           currentRoundCardSetList, currentRoundCardDeleteList, currentGameState, cardGameMaxTime, cardGameRemainTime,
           canContinueByAd)
};

// A capsule with what it contains and whether that was taken. numIdx starts at -1, so that an
// unfilled capsule is not taken for number 0.
struct LocalEventGachaCapsuleInfo {
    int numIdx = -1;
    int rewardId = 0;
    bool gotReward = false;

    FIELDS(LocalEventGachaCapsuleInfo, numIdx, rewardId, gotReward)
};

struct EventTypeGachaPongData : LocalEventData {
    std::string currentGachaStep = "-1";
    // Not the inherited refreshLastUpdate: this kind has both times, and setting one leaves the
    // other as it was.
    double refreshEventLastUpdate = 0;
    std::vector<LocalEventGachaCapsuleInfo> currentGachaCapsuleList;

    FIELDS(EventTypeGachaPongData, currentGachaStep, refreshEventLastUpdate, currentGachaCapsuleList)
};

// Rewards still in the box are listed one by one in remainRewardList. limitedRewardGetInfo is a
// text beside the inherited rewardGetInfo and doesn't replace it.
struct EventTypeLotteryBoxData : LocalEventData {
    int leverCount = 0;
    std::string currentDataStep = "-1";
    std::vector<std::string> remainRewardList;
    std::string limitedRewardGetInfo;

    FIELDS(EventTypeLotteryBoxData, leverCount, currentDataStep, remainRewardList, limitedRewardGetInfo)
};

struct EventTypeBingoData : LocalEventData {
    std::string currentBingoStage = "-1";
    std::vector<std::string> bingoRewardGetInfoList;
    std::vector<std::string> bingoQuestInfoList;
    // Text because these numbers may be too large for the integer types.
    std::vector<std::string> bingoQuestBigIntList;
    std::vector<std::string> bingoLineCheckList;
    std::vector<int> bingoLineOpenList;

    FIELDS(EventTypeBingoData, currentBingoStage, bingoRewardGetInfoList, bingoQuestInfoList, bingoQuestBigIntList,
           bingoLineCheckList, bingoLineOpenList)
};

// Like the card game, it keeps the game in progress, but the time gone by instead of the time
// left.
struct EventTypeShootingStarData : LocalEventData {
    Event_GameState currentGameState{};
    bool getAdHeart = false;
    // All three go into one text with underscores between them: "120_3_2" is a score of 120, 3
    // items and 2 lives.
    std::string gamePlayInfo = "0_0_0"; ///< score, items and lives
    float gamePassedTime = 0;
    std::string oneDayLimit = "-1";
    std::string gamePlayCount = "-1";

    FIELDS(EventTypeShootingStarData, currentGameState, getAdHeart, gamePlayInfo, gamePassedTime, oneDayLimit,
           gamePlayCount)
};

// The common fields are enough here too; only the type sets it apart.
struct EventTypeExchangeRewardData : LocalEventData {

    FIELDS(EventTypeExchangeRewardData)
};

// State of the running factory, followed by a second set of fields for the time away. Cheer slots,
// their end times and the fever flag and end occur in both sets, so the offline ones can be worked
// on without touching the others.
struct EventTypeFactoryData : LocalEventData {
    std::vector<int> cheerEventSlotIdxList;
    std::vector<double> cheerEventEndTimeList;
    // The times named RemainStartTime start at -1, while feverEventEndTime starts at 0; a check
    // for "not set" has to use the right one.
    double cheerEventRemainStartTime = -1;
    double luckyEventRemainStartTime = -1;
    bool feverEventTimeOn = false;
    double feverEventEndTime = 0;
    double feverEventRemainStartTime = -1;
    std::vector<int> offlineCheerEventSlotIdxList;
    std::vector<double> offlineCheerEventEndTimeList;
    bool offlineCheckFeverTimeOn = false;
    double offlineCheckFeverEventEndTime = 0;
    double offlineCheckStartTime = 0;
    // -1 means that no time is noted, which differs from 0 passed. The price beside it is text and
    // starts at "0".
    double notGetOfflineTimePassed = -1;
    std::string notGetOfflinePrice = "0";
    std::vector<std::string> currentSlotLevelList;
    std::string totalSellProductValue = "0";
    int currentTutorialStep = 0;

    FIELDS(EventTypeFactoryData, cheerEventSlotIdxList, cheerEventEndTimeList, cheerEventRemainStartTime,
           luckyEventRemainStartTime, feverEventTimeOn, feverEventEndTime, feverEventRemainStartTime,
           offlineCheerEventSlotIdxList, offlineCheerEventEndTimeList, offlineCheckFeverTimeOn,
           offlineCheckFeverEventEndTime, offlineCheckStartTime, notGetOfflineTimePassed, notGetOfflinePrice,
           currentSlotLevelList, totalSellProductValue, currentTutorialStep)
};

// A list for each kind, as one list of the base type would cut off what the kinds add. Several
// events of one kind can lie in the same list, told apart by eventIdx. A new kind needs its list
// here and in FIELDS.
struct LocalEvent {
    engine::RecordList<EventTypeMagicPotData> magicPotEventDataList;
    engine::RecordList<EventTypeAdvantureData> advantureEventDataList;
    engine::RecordList<EventTypeMatchCardData> matchCardEventDataList;
    engine::RecordList<EventTypeGachaPongData> gachaPongEventDataList;
    engine::RecordList<EventTypeBingoData> bingoEventDataList;
    engine::RecordList<EventTypeShootingStarData> shootingStarEventDataList;
    engine::RecordList<EventTypeLotteryBoxData> lotteryBoxEventDataList;
    engine::RecordList<EventTypeExchangeRewardData> exchangeRewardEventDataList;
    engine::RecordList<EventTypeFactoryData> factoryEventDataList;

    FIELDS(LocalEvent, magicPotEventDataList, advantureEventDataList, matchCardEventDataList, gachaPongEventDataList,
           bingoEventDataList, shootingStarEventDataList, lotteryBoxEventDataList, exchangeRewardEventDataList,
           factoryEventDataList)
};

// A count for one box, so that each box has its own.
struct LocalEventEpicCount {
    int eventBoxDataId = 0;
    int epicCount = 0;

    FIELDS(LocalEventEpicCount, eventBoxDataId, epicCount)
};

struct LocalPersonalEventData {
    // Unsent reads this field by its name from the waiting text to tell the server which puzzle is
    // meant. Renaming it would break that, and id can't take its place.
    int serverIdx = 0;
    int id = 0;
    std::vector<std::string> puzzleInfoList;
    int tryCount = 0;
    engine::RecordList<LocalEventEpicCount> fixedEpicCounts;
    bool canGetReward = false;
    bool endGetReward = false;
    bool isOpen = false;

    FIELDS(LocalPersonalEventData, serverIdx, id, puzzleInfoList, tryCount, fixedEpicCounts, canGetReward, endGetReward,
           isOpen)
};

// Wraps the list in an object, so that more fields can join it without changing the form of the
// JSON around it.
struct LocalPersonalEvent {
    engine::RecordList<LocalPersonalEventData> personalEventList;

    FIELDS(LocalPersonalEvent, personalEventList)
};

} // namespace DataObject
