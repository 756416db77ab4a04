#pragma once

#include "game/data/Enumerations.h"

#include <optional>

namespace QuestTerms {

/// What the game's own state says of a term. None for those that add up what is reported.
std::optional<int> stateOf(DefsQuest::E_QuestTermType term, int conditionId);
/// Whether a report counts only when its id is the condition of the quest.
bool isPerId(DefsQuest::E_QuestTermType term);
/// Reported so often that what goes to the server is saved once a minute at most.
bool isFrequent(DefsQuest::E_QuestTermType term);

} // namespace QuestTerms
