#pragma once

#include <string>

/// Parts of the island that the server keeps by themselves: decorations, their arrangements, progress in events and
/// puzzles. What has changed stays marked on the device until it has arrived. It then counts more than what the server
/// has, as long as the player goes on with this device's copy of the island.
namespace Unsent {

bool any();
/// The player goes on with another copy.
void forget();
/// Or another player with another island: that of the owner waits among the settings, its keys beginning like that.
void putAside(const std::string& beginning);

} // namespace Unsent
