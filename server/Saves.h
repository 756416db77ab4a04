#pragma once

#include "server/Call.h"

// What players have saved. The server keeps the texts as they are; only the game knows what is in them.

namespace server {

engine::Json getSave(const Call& call);
engine::Json updateSave(const Call& call);
/// What belongs to a save besides, so that the island is whole on its next device.
void addParts(engine::Json& reply, const Call& call, int64_t player);
/// What the game knows of the money: none before the first save.
engine::Json moneyOf(const Call& call, int64_t player);

engine::Json getDecorations(const Call& call);
engine::Json updateDecorations(const Call& call);
engine::Json getPresets(const Call& call);
engine::Json insertPreset(const Call& call);
engine::Json updatePreset(const Call& call);

engine::Json getDailyRequests(const Call& call);
engine::Json updateDailyRequests(const Call& call);
engine::Json getDailyResets(const Call& call);
engine::Json updateDailyResets(const Call& call);

} // namespace server
