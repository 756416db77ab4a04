#pragma once

#include "game/data/tables/QuestData.h"

namespace CSVData {

/// Achievements.
struct AchievementData : QuestData {
    int step = 0;

    FIELDS(AchievementData, step)
};

} // namespace CSVData
