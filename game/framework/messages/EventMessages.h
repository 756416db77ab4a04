#pragma once

#include "game/framework/Message.h"

namespace Message {

/// A main event's data is loaded and the event runs.
struct MainEventOpen : Coded<eMESSAGE_CODE::MainEventOpen> {
    int eventId = 0;
};

/// A package of a main event became available.
struct MainEventPackageOpen : Coded<eMESSAGE_CODE::MainEventPackageOpen> {
    int eventId = 0;
    int packageId = 0;
};

/// The personal puzzle event screen was created.
struct PersonalEventOpen : Coded<eMESSAGE_CODE::PersonalEventOpen> {};

/// The exploration ranking was refreshed (or the refresh interval has not passed yet and the stored ranking
/// stands).
struct EventTokenRefleshRank : Coded<eMESSAGE_CODE::TokenRankReflesh> {};

} // namespace Message
