#pragma once

#include "game/state/records/LedgerRecords.h"

/// What has come to the island once, and which copy of the island this is.
class SavedLedger {
public:
    static constexpr const char* LEDGER = "Ledger";

    DataObject::LocalLedger Ledger;

    void SaveLedger();
    /// An upload begins. Gives the name that the server's copy has then.
    std::string NameCopy();
    /// The server's copy is called so, and this island goes on from it.
    void GoOnFrom(const std::string& copy);
    /// Another device goes on with the island, and this one was last played then.
    void GiveWay(double playedUntil);
    /// The player has given up the copy of that ledger for this one.
    void TakeOrdersOf(const DataObject::LocalLedger& givenUp);
};
