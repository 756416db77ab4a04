/*
 * Puts the player's identity into a request, while ids that the request already names survive.
 */
#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

void BaseRequest::TakePlayer(const BaseRequest& player) {
    // Set aside first, since the assignment below overwrites the whole base.
    BaseRequest asked = std::move(*this);
    *this = player;
    if (!asked.platformuserid.empty()) platformuserid = asked.platformuserid;
    if (!asked.legacyid.empty()) legacyid = asked.legacyid;
}

} // namespace WAS::Object
