/*
 * Answers questions about event data by choosing a table through its row type and asking it for
 * one row by id, one row that fits a condition, or a list of fitting rows. A single-row lookup
 * gives back a Found that can be empty, so a caller has to test it before using the row. List
 * lookups build a fresh list, which is empty when nothing fits. No state is kept here between
 * calls, but the quest list also depends on the player's unlock conditions at the time of the
 * call.
 */
#include "game/data/CSVDataManager.h"

#include "game/data/Table.h"
#include "game/data/UnlockConditions.h"
#include "game/data/tables/EventConstantData.h"
#include "game/data/tables/EventData.h"
#include "game/data/tables/EventGuideData.h"
#include "game/data/tables/EventMagicPotCraftData.h"
#include "game/data/tables/EventMaterialData.h"
#include "game/data/tables/EventPassRewardData.h"
#include "game/data/tables/EventPlayGetMaterialData.h"
#include "game/data/tables/EventProgressRewardData.h"
#include "game/data/tables/EventQuestData.h"
#include "game/data/tables/EventRandomRewardData.h"
#include "game/data/tables/EventRankingRewardData.h"
#include "game/data/tables/EventSeasonData.h"
#include "game/data/tables/EventShopData.h"

// The tables that all timed events share.

using namespace CSVData;

// Picks the row that is linked to the event and has main_material equal to exactly 1; another
// non-zero value does not count. The main material's id and its atlas are both read through this
// helper, so the two answers for one event come from the same choice of row.
static Found<EventMaterialData> mainMaterial(int eventId) {
    return table<EventMaterialData>().find(
        [&](auto& row) { return row.linked_event_id == eventId && row.main_material == 1; });
}

// Events

const Rows<EventData>& CSVDataManager::EventData() { return table<CSVData::EventData>().rows(); }
// The row type is written with CSVData:: because inside a member function the plain name EventData
// finds the method of that name first. The return type stands before the class scope begins, so it
// can do without the prefix, as can free functions such as mainMaterial.
Found<EventData> CSVDataManager::GetEventData(int id) { return table<CSVData::EventData>().get(id); }

// Matches the event_id column instead of going through get(), so the argument is an event's id and
// not the id of a constants row.
Found<EventConstantData> CSVDataManager::GetEventConstantData(int eventId) {
    return table<CSVData::EventConstantData>().find(&CSVData::EventConstantData::event_id, eventId);
}

Found<EventQuestData> CSVDataManager::GetEventQuestData(int id) { return table<CSVData::EventQuestData>().get(id); }
// Keeps the quests of this event whose unlock condition holds right now. The event is compared
// first, so isMet runs only for this event's rows. The list is a snapshot: after the player makes
// progress it has to be asked for again.
Rows<EventQuestData> CSVDataManager::GetAllPossibleEventQuestDatas(int eventId) {
    return table<CSVData::EventQuestData>().where([&](auto& row) {
        return row.event_id == eventId && isMet(row.unlock_condition_type, row.unlock_condition_value);
    });
}

Found<EventGuideData> CSVDataManager::GetEventGuideData(int eventId) {
    return table<CSVData::EventGuideData>().find(&CSVData::EventGuideData::event_id, eventId);
}

// Takes an event id and can return many rows, while GetEventProgressRewardData takes the id of one
// reward row. Both are plain ints, so mixing them up still compiles.
Rows<EventProgressRewardData> CSVDataManager::GetEventProgressRewardDataByEventId(int eventId) {
    return table<CSVData::EventProgressRewardData>().where(&CSVData::EventProgressRewardData::event_id, eventId);
}
Found<EventProgressRewardData> CSVDataManager::GetEventProgressRewardData(int id) {
    return table<CSVData::EventProgressRewardData>().get(id);
}

const Rows<EventMaterialData>& CSVDataManager::EventMaterialDatas() {
    return table<CSVData::EventMaterialData>().rows();
}
Found<EventMaterialData> CSVDataManager::GetEventMaterialData(int id) {
    return table<CSVData::EventMaterialData>().get(id);
}
// Gives -1 when the event has no main material, so the result needs a check before it is passed on
// as an id.
int CSVDataManager::GetEventMainMaterialId(int eventId) {
    auto material = mainMaterial(eventId);
    return material ? material->id : -1;
}
// The text is returned by value, so the caller holds nothing that points into the material row.
std::string CSVDataManager::GetEventMaterialDataAtlas(int eventId) {
    auto material = mainMaterial(eventId);
    return material ? material->atlas : "";
}

Rows<EventMagicPotCraftData> CSVDataManager::GetEventCraftDatas(int eventId) {
    return table<CSVData::EventMagicPotCraftData>().where(&CSVData::EventMagicPotCraftData::event_id, eventId);
}
// Finds a traveler, costume or special decoration craft that needs the given item in one of its
// three need slots. With needId 7, a costume craft needing 3, 7 and 9 fits, while a craft of
// another type with the same needs does not. No event is compared, so the row can belong to a
// different event than the one running.
Found<EventMagicPotCraftData> CSVDataManager::GetEventCraftDataForSpecial(int needId) {
    return table<CSVData::EventMagicPotCraftData>().find([&](auto& row) {
        bool special = row.craft_type == CraftType::Type_Traveler || row.craft_type == CraftType::Type_Costume ||
                       row.craft_type == CraftType::Type_DecoSpecial;
        return special &&
               (row.need_item_id_1 == needId || row.need_item_id_2 == needId || row.need_item_id_3 == needId);
    });
}

const Rows<EventShopData>& CSVDataManager::EventShopData() { return table<CSVData::EventShopData>().rows(); }
// Both values must agree, so a row with the same connect_value under another event is passed over.
Found<EventShopData> CSVDataManager::GetEventShopData(int connectValue, int eventId) {
    return table<CSVData::EventShopData>().find(
        [&](auto& row) { return row.connect_value == connectValue && row.event_id == eventId; });
}

Rows<EventRandomRewardData> CSVDataManager::GetEventRandomRewardDatas(int groupId) {
    return table<CSVData::EventRandomRewardData>().where(&CSVData::EventRandomRewardData::group_id, groupId);
}

// A row is chosen by event and reward type together; an event with no row for that type gives an
// empty result.
Found<EventPlayGetMaterialData> CSVDataManager::GetEventPlayGetMaterialData(int eventId,
                                                                            Event_Play_Reward_Type categoryType) {
    return table<CSVData::EventPlayGetMaterialData>().find(
        [&](auto& row) { return row.event_id == eventId && row.type == categoryType; });
}

const Rows<EventPassRewardData>& CSVDataManager::EventPassRewardData() {
    return table<CSVData::EventPassRewardData>().rows();
}
Rows<EventPassRewardData> CSVDataManager::GetEventPassRewardDatas(int eventId) {
    return table<CSVData::EventPassRewardData>().where(&CSVData::EventPassRewardData::event_id, eventId);
}

const Rows<EventSeasonData>& CSVDataManager::EventSeasonData() { return table<CSVData::EventSeasonData>().rows(); }
Found<EventSeasonData> CSVDataManager::GetEventSeasonData(int eventID) {
    return table<CSVData::EventSeasonData>().find(&CSVData::EventSeasonData::event_id, eventID);
}

const Rows<EventRankingRewardData>& CSVDataManager::EventRankingRewardData() {
    return table<CSVData::EventRankingRewardData>().rows();
}
