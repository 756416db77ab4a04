#pragma once

#include "game/Engine.h"
#include "game/data/EventRewardInfo.h"

enum class PuzzleBoxPicture { Normal = 0, Silver = 1, Decorations = 5, Gold = 7 };

/// Lets the box burst open on what the player has been given.
void showPuzzleOpening(int puzzleId, PuzzleBoxPicture box, std::vector<DefsValue::EventRewardInfo> rewards,
                       Callback<void()> closed);
