#pragma once

#include <string>
#include <vector>

namespace WAS::Object {
struct IslandPart;
}

/// Parts of the island that the server keeps by themselves: decorations, their arrangements, progress in events and
/// puzzles, requests of the day. What has changed stays marked on the device until it has arrived. It then counts more
/// than what the server has, as long as the player goes on with this device's copy of the island.
namespace Unsent {

bool any();
/// Under which a changed record waits in the store.
std::string eventKey(int eventIdx);
std::string puzzleKey(int id);
/// What this copy of the island has last written of that run, sent or not; "" for nothing.
std::string lastEvent(int eventIdx);
/// Only these runs of events still take place.
void forgetEventsBut(const std::vector<int>& eventIdxs);

/// What goes to the server together with the save: all but the arrangements, which cost nothing and bring nothing.
std::vector<WAS::Object::IslandPart> parts();
/// These have arrived. What has changed since stays marked.
void arrived(const std::vector<WAS::Object::IslandPart>& parts);
/// The player goes on with this copy though the server has another: it is to get all parts of this one.
void lead();
/// The player goes on with another copy.
void forget();
/// Or another player with another island: that of the owner waits among the settings, its keys beginning like that.
void putAside(const std::string& beginning);

} // namespace Unsent
