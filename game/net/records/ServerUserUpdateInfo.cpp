/*
 * Looks up by product number whether one of five ruby products was bought before.
 */
#include "game/net/records/ServerUserUpdateInfo.h"

#include "engine/fields/Text.h"

namespace WAS::Object {

bool ServerUserUpdateInfo::IsPurchasedBefore(int id) const {
    const std::string* products[] = {&ruby2, &ruby3, &ruby4, &ruby5, &ruby6};
    constexpr int first = 2;
    int product = id - first;
    // Ids 2 to 6 become 0 to 4. Id 7 becomes 5 and counts as bought before the array is read.
    return product < 0 || product >= int(std::size(products)) || engine::equalIgnoringCase(*products[product], "y");
}

} // namespace WAS::Object
