#pragma once

#include "engine/object/Hold.h"
#include "game/Engine.h"

// Each takes something from the player until the last who holds it has let go.

Hold blockTouches(); ///< of all screens, and so of the world
Hold blockBackKey();
Hold blockWorld();  ///< the camera stays, and nothing is tapped
Hold showWaiting(); ///< over all screens, while an answer is on its way
/// For an answer that may never come: it lets the player go on after that many seconds at the latest.
std::shared_ptr<Hold> showWaiting(float longest);

enum class BannerAd { Goes, Stays };
/// Hides it with the notice of the quest. The ad along the edge stays for a screen that leaves room for it.
Hold hideLobby(BannerAd ad = BannerAd::Goes);
Hold hideQuestNotice(); ///< of a popup that leaves the lobby as it is behind it
Hold hideTopBar();
Hold showTopBar(); ///< over a screen that hides it
