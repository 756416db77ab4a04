#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Beginner quests.
struct BeginnerQuestData {
    int id = 0;
    int type = 0;                            ///< the series the quest belongs to
    DefsQuest::E_QuestTermType quest_type{}; ///< quest term counted
    int condition_id = 0;                    ///< condition id of the term (which thing is counted)
    int quest_clear_count = 0;               ///< count that clears the quest
    DefsValue::E_RewardType reward_type{};
    int reward_id = 0;
    int reward_count = 0;

    FIELDS(BeginnerQuestData, id, type, quest_type, condition_id, quest_clear_count, reward_type, reward_id,
           reward_count)
};

} // namespace CSVData
