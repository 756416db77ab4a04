#include "game/state/records/LedgerRecords.h"

namespace DataObject {

bool LocalLedger::Knows(const LocalLedger& onServer) const {
    const std::string& name = onServer.NameOfCopy();
    return !name.empty() && (name == copy || name == sentCopy);
}

} // namespace DataObject
