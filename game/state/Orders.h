#pragma once

#include "game/state/records/LedgerRecords.h"

/// The store belongs to the device, whose islands change. It tells each of them of an order that is not confirmed, so
/// the device remembers which goods are safe.
namespace Orders {

/// The server has that island now, and with it the goods of its orders.
void arrived(const DataObject::LocalLedger& sent);
bool hasArrived(const std::string& id);
/// That island leaves, and its owner may come back to it. What it has asked for waits until then.
void keepFor(const std::string& island);
/// Whether only another island has the goods or has asked for them, to which its owner may come back on this device.
bool isPutAside(const std::string& id, const std::string& askingIsland);

} // namespace Orders
