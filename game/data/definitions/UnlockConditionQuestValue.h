#pragma once

/// Main quests that open a feature once they are done.
namespace UnlockConditionQuestValue {

inline constexpr int openWhaleQuestId = 3, openPictureQuestId = 6, openHappyTimeQuestId = 9;

} // namespace UnlockConditionQuestValue
