/*
 * Gathers ad points from older counters into one text, and copies the account's identity between
 * users.
 */
#include "game/state/records/UserRecords.h"

#include "engine/time/Date.h"
#include "game/state/records/Amount.h"

#include <algorithm>
#include <utility>

namespace DataObject {

using engine::BigInteger;

int User::newAdPoint() {
    constexpr int pointsOfAStamp = 40;
    // The exchange empties adPoint, so its points count only once; a negative value adds nothing.
    BigInteger points = amountOf(savedAdPointStr) + std::max(std::exchange(adPoint, 0), 0);
    // Steps start at 1: step "4" means 3 stamps, thus 120 points, and goes back to "1".
    BigInteger stamps = amountOf(std::exchange(shop_ad_stamp_step, "1")) - 1;
    if (stamps > 0) points += stamps * pointsOfAStamp;
    setNewAdPoint(points.toInt());
    return points.toInt();
}
void User::setNewAdPoint(int points) { savedAdPointStr = std::to_string(points); }

double User::Get_Reg_Time() const { return engine::parseDate(reg_date).value_or(0); }

void User::takeAccountOf(const User& other) {
    user_idx = other.user_idx;
    guid = other.guid;
    platformuserid = other.platformuserid;
    prev_platformuserid = other.prev_platformuserid;
    legacyid = other.legacyid;
    server_state = other.server_state;
    move_code = other.move_code;
    reg_date = other.reg_date;
}

} // namespace DataObject
