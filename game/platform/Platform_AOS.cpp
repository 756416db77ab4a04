/*
 * Answers who the player is from the account that the device's game services report, and keeps the
 * save with them. Nothing about the account is cached here, so each getter sees a sign-in or
 * sign-out at once. Save and Load carry the whole local save as one string of bytes under one
 * shared name.
 */
#include "game/platform/Platform_AOS.h"

#include "engine/store/Store.h"
#include "engine/time/Clocks.h"
#include "engine/time/Date.h"
#include "game/data/definitions/DefsString.h"
#include "game/framework/loop/Main.h"
#include "game/platform/services/DeviceServices.h"
#include "game/platform/services/GameServices.h"
#include "game/state/LocalUserInfo.h"

#include <fmt/format.h>

using DefsString::guestGPGSKey;

static constexpr const char* CLOUD_DATA = "FernhollowData";

// With no account this is a default Player, so the getters need no check of their own. IsLogin
// asks for the account itself.
static GameServices::Player player() { return deviceServices().games->player().value_or(GameServices::Player()); }

std::string Platform_AOS::Id() const { return player().id; }
std::string Platform_AOS::LegacyId() const { return player().id; }
std::string Platform_AOS::NickName() const { return player().name; }
std::string Platform_AOS::Token() const { return player().token; }
bool Platform_AOS::IsLogin() const { return deviceServices().games->player().has_value(); }

void Platform_AOS::Init() { deviceServices().games->start(!Main::IsBuild(BuildType::Live)); }

void Platform_AOS::Login(Done onReturnCallback, bool) {
    if (IsLogin()) return onReturnCallback(true);
    deviceServices().games->signIn([onReturnCallback](GameServices::SignIn answer) {
        // Only a cancelled sign-in is remembered. Another failure reports false and leaves the
        // setting alone.
        if (onReturnCallback && answer == GameServices::SignIn::Cancelled) settings().set(guestGPGSKey, 1);
        onReturnCallback(answer == GameServices::SignIn::Done);
    });
}

void Platform_AOS::Save(Done onReturnCallback) {
    if (!IsLogin()) return;
    double now = clocks().device();
    // Text and stamp come from one clock reading. March 5th, 7:09 gives "03-05 07:09".
    Date date = localDate(now);
    GameServices::SavedGame game{.bytes = LocalUserInfo::Instance()->GetLocalByteData(),
                                 .description = fmt::format("Saved game at {}-{:02}-{:02} {:02}:{:02}", date.year,
                                                            date.month, date.day, date.hour, date.minute),
                                 .playedSeconds = now}; // so that the later one is kept
    deviceServices().games->save(CLOUD_DATA, game, onReturnCallback);
}

void Platform_AOS::Load(Done onReturnCallback) {
    if (!IsLogin()) return;
    deviceServices().games->load(CLOUD_DATA, [onReturnCallback](const std::optional<std::string>& bytes) {
        // A failed load leaves the local save untouched.
        if (bytes) LocalUserInfo::Instance()->SetLocalByteData(*bytes);
        onReturnCallback(bytes.has_value());
    });
}
