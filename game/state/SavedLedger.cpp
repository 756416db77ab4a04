#include "game/state/SavedLedger.h"

#include "engine/math/Secure.h"
#include "game/state/LocalUserInfo.h"

void SavedLedger::SaveLedger() { LocalUserInfo::Instance()->AddSaveList(LEDGER, false); }

/// One that may have arrived keeps its name until that is known.
std::string SavedLedger::NameCopy() {
    if (Ledger.sentCopy.empty()) Ledger.sentCopy = hexDigits(secureBytes(8));
    SaveLedger();
    return Ledger.sentCopy;
}

void SavedLedger::GoOnFrom(const std::string& copy) {
    Ledger.copy = copy;
    if (Ledger.sentCopy == copy) Ledger.sentCopy.clear();
    SaveLedger();
}

void SavedLedger::TakeOrdersOf(const DataObject::LocalLedger& givenUp) {
    Ledger.TakeOrdersOf(givenUp);
    SaveLedger();
}
