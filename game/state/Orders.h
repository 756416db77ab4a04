#pragma once

#include "game/state/records/LedgerRecords.h"

/// The store belongs to the device, whose islands change. It tells each of them of an order that is not confirmed, so
/// the device remembers which goods are safe.
namespace Orders {

/// The server has that island now, and with it the goods of its orders.
void arrived(const DataObject::LocalLedger& sent);
bool hasArrived(const std::string& id);
/// Whether only another island has the goods or has asked for them, which waits on this device for its owner.
bool isPutAside(const std::string& id, const std::string& askingIsland);

} // namespace Orders
