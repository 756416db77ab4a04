#pragma once

/// Sends all that the player has to the server, and tells whether every part of it has arrived.
void saveToCloud();
/// Stops play and fetches the server's save. The game starts over with it, or goes on when that has failed.
void loadFromCloud();
