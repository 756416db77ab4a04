#pragma once

#include "server/Call.h"

// Seasons, in which players collect tokens and are ranked.

namespace server {

engine::Json getSeasons(const Call& call);
engine::Json addSeasonTokens(const Call& call);
engine::Json getSeasonRanking(const Call& call);
/// Sends the rewards for ranks by mail, once for each season that is over.
engine::Json sendRankRewards(const Call& call);

} // namespace server
