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

void LocalLedger::AddOrder(const LocalOrder& order) {
    constexpr size_t longest = 50; // the store forgets them long before
    std::erase_if(owed, [&](const LocalOrder& one) { return one.id == order.id; });
    if (!HasOrder(order.id)) paid.push_back(order);
    if (paid.size() > longest) paid.erase(paid.begin());
}

void LocalLedger::TakeOrdersOf(const LocalLedger& givenUp) {
    auto isKnown = [this](const LocalOrder& order) { return HasOrder(order.id); };
    auto lastCommon = std::find_if(givenUp.paid.rbegin(), givenUp.paid.rend(), isKnown); // older ones are forgotten
    owed.insert(owed.end(), lastCommon.base(), givenUp.paid.end());
    std::ranges::remove_copy_if(givenUp.owed, std::back_inserter(owed), isKnown);
}

} // namespace DataObject
