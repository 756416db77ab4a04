#pragma once

#include "server/Call.h"

// The game's own neighbours, so that there is always somebody to visit. They have a tag like players, but no account,
// and take part in nothing.

namespace server {

bool isNeighbour(int64_t player);
/// Gives each of them a tag.
void settleNeighbours(const Call& call);
/// What a visitor gets to see, as of a player.
engine::Json neighboursIsland(const Call& call, int64_t neighbour);

} // namespace server
