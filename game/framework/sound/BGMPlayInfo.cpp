/*
 * Asks the player's local data anew at each call whether the track is open.
 */
#include "game/framework/sound/BGMPlayInfo.h"

#include "game/state/LocalUserInfo.h"

bool BGMPlayInfo::isOpen() const { return LocalUserInfo::Instance()->GetBgmData(data->id).open; }
