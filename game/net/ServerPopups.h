#pragma once

#include "game/Engine.h"

/// Tells the player what the server said, by text keys. When something has to happen then, the popup stays until it
/// does.
void TellFromServer(const char* titleKey, const std::string& description, Callback<void()> confirmed = {});

// What has to happen when there is no way to go on
void LeaveGame();
void StartOver();
