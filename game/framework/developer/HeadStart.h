#pragma once

#include "engine/fields/EnumType.h"

/// Brings a new player as far as one who has played for a while, for scripts that `begin` there. Each feature does its
/// share by its own rules, in its own HeadStart.cpp, while the game is played. Then the game is saved and starts over.
namespace HeadStart {

/// At Camp the first tutorials have just been cleared; later all are.
ENUM(Stage, Camp, Day, Week, Month)

// In the order in which they run
void economy(Stage stage);
void travelers(Stage stage);
void items(Stage stage);
void deco(Stage stage);
void quests(Stage stage);

} // namespace HeadStart
