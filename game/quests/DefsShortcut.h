#pragma once

#include "game/data/Enumerations.h"

/// The button beside an unfinished quest that leads to where it can be done.
namespace DefsShortcut {

/// Whether there is such a place now.
bool IsShortCutQuest(DefsQuest::E_QuestTermType questType, int conditionId);
/// `conditionId` is that of the quest: an area for terms about areas.
void ShorcutQuest(DefsQuest::E_QuestTermType questType, int conditionId);

void TravelAreaOpenWithCondtionId(int travelId); ///< when it is the next one; else says which is
void TravelAreaUpgradeWithCondtionId(int travelId);
void OpenBaseCamp();
void OpenMenuTalent();
void OpenTravelerInvite();
void OpenTravelAreaOpenPopup(); ///< of the next area
/// False when the traveler who crafts has not come yet.
bool OpenCraftUI();

} // namespace DefsShortcut
