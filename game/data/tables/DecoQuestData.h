#pragma once

#include "game/data/tables/QuestData.h"

namespace CSVData {

/// Deco quests.
struct DecoQuestData : QuestData {
    FIELDS(DecoQuestData)
};

} // namespace CSVData
