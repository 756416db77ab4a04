#include "game/state/records/LedgerRecords.h"

#include "game/framework/Lists.h"

namespace DataObject {

bool LocalLedger::Knows(const LocalLedger& onServer) const {
    const std::string& name = onServer.NameOfCopy();
    return !name.empty() && (name == copy || name == sentCopy);
}

bool LocalLedger::HasOrder(const std::string& id) const {
    return contains(orders, id) || std::ranges::count(paid, id, &LocalOrder::id) > 0;
}

static constexpr size_t longest = 50; ///< list of orders; the store forgets them long before

void LocalLedger::AddOrder(const LocalOrder& order) {
    std::erase_if(owed, [&](const LocalOrder& one) { return one.id == order.id; });
    if (!HasOrder(order.id)) paid.push_back(order);
    if (paid.size() > longest) paid.erase(paid.begin());
}

/// Each phone may have had orders before it heard of those of the other. Only a full list has forgotten some, which are
/// older than the last common one.
void LocalLedger::TakeOrdersOf(const LocalLedger& givenUp) {
    auto isKnown = [this](const LocalOrder& order) {
        return HasOrder(order.id) || std::ranges::count(owed, order.id, &LocalOrder::id) > 0;
    };
    auto begin = givenUp.paid.begin();
    if (paid.size() == longest) begin = std::find_if(givenUp.paid.rbegin(), givenUp.paid.rend(), isKnown).base();
    std::vector<LocalOrder> unknown(begin, givenUp.paid.end());
    unknown.insert(unknown.end(), givenUp.owed.begin(), givenUp.owed.end());
    std::erase_if(unknown, isKnown);
    owed.insert(owed.end(), unknown.begin(), unknown.end());
}

} // namespace DataObject
