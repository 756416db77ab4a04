#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Quests an event can offer.
struct EventQuestData {
    int id = 0; ///< quest row id (the saved quest id)
    int event_id = 0;
    int slot_id = 0; ///< the quest slot the row may fill, counted from 1 up to the event's quest_count
    DefsQuest::E_QuestTermType quest_type{}; ///< the quest term whose progress counts
    UnlockCondition unlock_condition_type{}; ///< None, Area_Open or Enviroment_Level; a row of another is never offered
    int unlock_condition_value = 0; ///< the travel-area id (Area_Open) or the environment level (Enviroment_Level)
    int quest_clear_count = 0;      ///< count at which the quest is cleared
    int select_rate = 0;            ///< weight among the possible rows of the same slot when a new quest is drawn
    int reward_id = 0;              ///< item id of the reward (shown with the item's icon)
    int reward_amount = 0;          ///< number of reward items, shown as "x{0}"

    FIELDS(EventQuestData, id, event_id, slot_id, quest_type, unlock_condition_type, unlock_condition_value,
           quest_clear_count, select_rate, reward_id, reward_amount)
};

} // namespace CSVData
