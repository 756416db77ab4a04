#pragma once

#include "game/Engine.h"

/// Sends all that the server keeps of the island that is played. Says whether it has all of it now.
void sendIsland(Callback<void(bool)> onSent);
