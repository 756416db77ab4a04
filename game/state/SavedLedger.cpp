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
    Ledger.playedUntil = 0;
    SaveLedger();
}

void SavedLedger::GiveWay(double playedUntil) {
    if (Ledger.playedUntil > 0) return; // the device may lie there for long, and hear it again
    Ledger.playedUntil = playedUntil;
    SaveLedger();
}

void SavedLedger::TakeOrdersOf(const DataObject::LocalLedger& givenUp) {
    Ledger.TakeOrdersOf(givenUp);
    SaveLedger();
}
