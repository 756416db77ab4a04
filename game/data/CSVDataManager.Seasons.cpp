/*
 * Reads the tables behind personal events, event tokens and event explorations, each through the
 * same few table operations. A caller usually starts from one main row, found by id, event or
 * traveler, and uses group or data ids to collect the detail rows, such as boxes, decorations,
 * missions, places or rewards. The methods don't check that such ids belong together or that an
 * event is running, so that remains with the caller.
 */
#include "game/data/CSVDataManager.h"

#include "game/data/Table.h"
#include "game/data/tables/EventExplorationData.h"
#include "game/data/tables/EventExplorationPlaceData.h"
#include "game/data/tables/EventExplorationRewardData.h"
#include "game/data/tables/EventTokenData.h"
#include "game/data/tables/EventTokenMissionData.h"
#include "game/data/tables/EventTokenShopRewardData.h"
#include "game/data/tables/PersonalEventBoxData.h"
#include "game/data/tables/PersonalEventBoxPoolData.h"
#include "game/data/tables/PersonalEventData.h"
#include "game/data/tables/PersonalEventDecoData.h"

// The tables of personal puzzles, token seasons and explorations.

using namespace CSVData;

// Passes on a reference to the table's own list, so nothing is copied. The methods here that
// filter return a new list by value instead, which costs a search on each call.
const Rows<PersonalEventData>& CSVDataManager::PersonalEventData() {
    return table<CSVData::PersonalEventData>().rows();
}
Found<PersonalEventData> CSVDataManager::GetPersonalEventData(int id) {
    return table<CSVData::PersonalEventData>().get(id);
}
// Returns one row even if several name this traveler in target_id; it is empty when none does.
Found<PersonalEventData> CSVDataManager::GetPersonalEventDataByTargetTraveler(int travelerId) {
    return table<CSVData::PersonalEventData>().find(&CSVData::PersonalEventData::target_id, travelerId);
}
// Compares linked_data_id, so dataId is not the row id that GetPersonalEventData expects.
Rows<PersonalEventData> CSVDataManager::GetPersonalEventDatas(int dataId) {
    return table<CSVData::PersonalEventData>().where(&CSVData::PersonalEventData::linked_data_id, dataId);
}

const Rows<PersonalEventBoxData>& CSVDataManager::PersonalEventBoxData() {
    return table<CSVData::PersonalEventBoxData>().rows();
}
Found<PersonalEventBoxData> CSVDataManager::GetPersonalEventBoxData(int id) {
    return table<CSVData::PersonalEventBoxData>().get(id);
}
// Collects all boxes that carry this data_id, whereas GetPersonalEventBoxData takes the id of a
// single box.
Rows<PersonalEventBoxData> CSVDataManager::GetPersonalEventBoxDatas(int dataId) {
    return table<CSVData::PersonalEventBoxData>().where(&CSVData::PersonalEventBoxData::data_id, dataId);
}

const Rows<PersonalEventBoxPoolData>& CSVDataManager::PersonalEventBoxPoolData() {
    return table<CSVData::PersonalEventBoxPoolData>().rows();
}
// Data id and box grade must both match, which narrows the pool to the entries for one grade of
// box. A pair that does not occur gives an empty list, so a caller that picks from the pool has to
// allow for that.
Rows<PersonalEventBoxPoolData> CSVDataManager::GetPersonalEventBoxPoolDatas(int dataId, Event_Grade_Type boxGrade) {
    return table<CSVData::PersonalEventBoxPoolData>().where(
        [&](auto& row) { return row.data_id == dataId && row.box_grade == boxGrade; });
}

const Rows<PersonalEventDecoData>& CSVDataManager::PersonalEventDecoData() {
    return table<CSVData::PersonalEventDecoData>().rows();
}
Rows<PersonalEventDecoData> CSVDataManager::GetPersonalEventDecoDatas(int groupId) {
    return table<CSVData::PersonalEventDecoData>().where(&CSVData::PersonalEventDecoData::group_id, groupId);
}

const Rows<EventTokenData>& CSVDataManager::EventTokenData() { return table<CSVData::EventTokenData>().rows(); }
// Uses the table's own key, while GetEventTokenData below searches the event_id column. Both take
// an int, so passing an event id here compiles but looks up something else.
Found<EventTokenData> CSVDataManager::GetEventTokenDataByIdx(int eventIdx) {
    return table<CSVData::EventTokenData>().get(eventIdx);
}
Found<EventTokenData> CSVDataManager::GetEventTokenData(int eventID) {
    return table<CSVData::EventTokenData>().find(&CSVData::EventTokenData::event_id, eventID);
}

const Rows<EventTokenMissionData>& CSVDataManager::EventTokenMissionData() {
    return table<CSVData::EventTokenMissionData>().rows();
}
// Returns only the missions of one event; the similarly named EventTokenMissionData without an
// argument returns the whole table.
Rows<EventTokenMissionData> CSVDataManager::EventTokenMissionDatas(int eventID) {
    return table<CSVData::EventTokenMissionData>().where(&CSVData::EventTokenMissionData::event_id, eventID);
}

const Rows<EventTokenShopRewardData>& CSVDataManager::EventTokenShopRewardData() {
    return table<CSVData::EventTokenShopRewardData>().rows();
}
Rows<EventTokenShopRewardData> CSVDataManager::GetEventTokenShopRewardDatas(int eventID) {
    return table<CSVData::EventTokenShopRewardData>().where(&CSVData::EventTokenShopRewardData::event_id, eventID);
}

const Rows<EventExplorationData>& CSVDataManager::EventExplorationData() {
    return table<CSVData::EventExplorationData>().rows();
}
Found<EventExplorationData> CSVDataManager::GetEventExplorationData(int eventID) {
    return table<CSVData::EventExplorationData>().find(&CSVData::EventExplorationData::event_id, eventID);
}

const Rows<EventExplorationPlaceData>& CSVDataManager::EventExplorationPlaceData() {
    return table<CSVData::EventExplorationPlaceData>().rows();
}
// The argument is a place_group, not an event id, and all places in that group are returned.
Rows<EventExplorationPlaceData> CSVDataManager::GetExplorationPlaceData(int groupID) {
    return table<CSVData::EventExplorationPlaceData>().where(&CSVData::EventExplorationPlaceData::place_group, groupID);
}

const Rows<EventExplorationRewardData>& CSVDataManager::EventExplorationRewardData() {
    return table<CSVData::EventExplorationRewardData>().rows();
}
// Knows nothing about the player's current state: the caller decides which reward group applies
// and passes it in.
Rows<EventExplorationRewardData> CSVDataManager::GetCurrRewardData(int rewardGroup) {
    return table<CSVData::EventExplorationRewardData>().where(&CSVData::EventExplorationRewardData::reward_group,
                                                              rewardGroup);
}
