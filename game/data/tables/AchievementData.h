#pragma once

#include "game/data/tables/QuestData.h"

namespace CSVData {

/// Achievements.
struct AchievementData : QuestData {
    int step = 0; ///< place among the achievements of its quest_type, which are cleared one after another

    FIELDS(AchievementData, step)
};

} // namespace CSVData
