/*
 * Notes in the device's settings which orders have arrived and which islands still have some left,
 * so that an order can be matched with an island that is not loaded. The notes of keepFor last
 * until arrived removes them; isPutAside reads them, and also searches the islands that
 * LocalUserInfo::ChangeOwner has put on their shelves.
 */
#include "game/state/Orders.h"

#include "engine/fields/Json.h"
#include "engine/store/Store.h"
#include "game/state/LocalUserInfo.h"

#include <algorithm>

namespace Orders {

static std::string arrivedKey(const std::string& id) { return "OrderOwner_" + id; }
static std::string leftKey(const std::string& island) { return "OrdersOf_" + island; }

void arrived(const DataObject::LocalLedger& sent) {
    const std::string& island = LocalUserInfo::Instance()->User.guid;
    settings().remove(leftKey(island)); // it is back
    auto remember = [&](const std::string& id) {
        // The first island noted for an order stays its owner; later reports do not replace it.
        if (!hasArrived(id)) settings().set(arrivedKey(id), island);
    };
    std::ranges::for_each(sent.orders, remember);
    std::ranges::for_each(sent.paid, remember, &DataObject::LocalOrder::id);
}

bool hasArrived(const std::string& id) { return settings().has(arrivedKey(id)); }

void keepFor(const std::string& island) { settings().set(leftKey(island), true); }

bool isPutAside(const std::string& id, const std::string& askingIsland) {
    // Of an island that came back with a code, an older copy may still wait aside.
    const bool isAnothers = !askingIsland.empty() && askingIsland != LocalUserInfo::Instance()->User.guid;
    if (isAnothers && settings().has(leftKey(askingIsland))) return true;
    return std::ranges::any_of(settings().keys("IslandOf_"), [&](const std::string& key) {
        if (key.ends_with("/GrantedOrder_" + id)) return true; // as earlier versions noted it
        // Parsed on demand, so that keys of other buckets cost no more than a comparison.
        auto saved = [&] { return Json::parseOrNone(settings().text(key)); };
        // The asking island itself lies on a shelf here, which is enough, whatever its ledger
        // says.
        if (key.ends_with(SaveBuckets::keyOf(SavedAccount::USER)))
            return isAnothers && saved()["guid"].text() == askingIsland;
        if (!key.ends_with(SaveBuckets::keyOf(SavedLedger::LEDGER))) return false;
        const auto aside = fromJson<DataObject::LocalLedger>(saved());
        return aside.HasOrder(id) || std::ranges::count(aside.owed, id, &DataObject::LocalOrder::id) > 0;
    });
}

} // namespace Orders
