#pragma once

/// Whether the server is there. When it isn't, the player is told.
bool isOnlineOrTell();
