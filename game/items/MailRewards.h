#pragma once

#include "game/data/RewardInfo.h"
#include "game/net/records/ServerMailInfo.h"

// What a mail brings, and how that reaches the player.

/// None for a package, for puzzle points and for a kind that this version doesn't know.
DefsValue::RewardInfo plainRewardOf(const WAS::Object::ServerMailInfo& mail);
bool bringsPuzzlePoints(const WAS::Object::ServerMailInfo& mail);
/// The key of a text that says why it would be lost now; empty when it can be taken.
std::string obstacleTo(const WAS::Object::ServerMailInfo& mail);
void grantMail(const WAS::Object::ServerMailInfo& mail);
