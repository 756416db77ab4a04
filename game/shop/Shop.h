#pragma once

#include "game/data/Enumerations.h"

/// Where things can be had, and for how much.
namespace DefsFunc {

bool IsPackage(ShopCategoryType category);
/// How the player can come by a traveler now.
CostumeShortcutType CheckGetTravelerRoute(int travelerId);
/// What a recipe of that grade costs; -1 when there is no such grade.
int GetDecoGradePrice(int grade);
/// The grade of a decoration or a recipe; 0 for all else.
int GradeOf(DefsValue::E_RewardType type, int id);

} // namespace DefsFunc
