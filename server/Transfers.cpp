#include "server/Transfers.h"

#include "engine/math/Secure.h"
#include "server/Sessions.h"

#include <algorithm>
#include <openssl/evp.h>

namespace server {

using namespace engine;

static constexpr int64_t mostTries = 5; // wrong passwords, after which a code is good no more

/// Slow on purpose, for whoever tries all passwords.
static std::string digestOf(const std::string& password, const std::string& salt) {
    std::string key(32, '\0');
    auto bytes = [](auto& text) { return reinterpret_cast<unsigned char*>(const_cast<char*>(text.data())); };
    int done = EVP_PBE_scrypt(password.data(), password.size(), bytes(salt), salt.size(), 1 << 14, 8, 1, 0, bytes(key),
                              key.size());
    if (done != 1) throw Error("no digest of a password");
    return hexDigits(key);
}

static std::string password(const Call& call) {
    std::string password = call.text("pass", 12);
    require(password.size() >= 4 && std::ranges::all_of(password, [](unsigned char c) { return std::isalnum(c); }));
    return password;
}

/// Nobody else is served while a digest is made, so that a player gets a new code only now and then.
Json makeMoveCode(const Call& call) {
    constexpr double pause = 10;
    require(!call.integer("SELECT 1 FROM moves WHERE user_idx = ? AND made BETWEEN ? AND ?",
                          {call.player, call.now - pause, call.now}));
    std::string code = newCode(10), salt = hexDigits(secureBytes(16));
    call.run("INSERT OR REPLACE INTO moves (user_idx, move_code, salt, digest, made) VALUES (?, ?, ?, ?, ?)",
             {call.player, code, salt, digestOf(password(call), salt), call.now});
    return object({{"move_code", code}});
}

Json validateMoveCode(const Call& call) {
    int64_t player = call.integer("SELECT user_idx FROM moves WHERE move_code = ? AND tries < ?",
                                  {call.typed("move_code"), mostTries});
    return object({{"validate", player == call.player}});
}

/// The device plays the account from its next login on, and no other device does. So does whoever is signed in there
/// with the makers of the device.
static void move(const Call& call, int64_t player, const std::string& device) {
    call.run("DELETE FROM moves WHERE user_idx = ?", {player});
    call.run("UPDATE devices SET moved = 1, awaits = 0 WHERE user_idx = ?", {player});
    call.run("UPDATE devices SET awaits = 0 WHERE device = ?", {device});
    call.run("INSERT INTO devices (device, user_idx, awaits) VALUES (?, ?, 1) "
             "ON CONFLICT DO UPDATE SET moved = 0, awaits = 1",
             {device, player});
    forgetOldDevices(call, player, device);
    std::string platform = call.string("SELECT platform FROM players WHERE user_idx = ?", {call.player});
    call.run("UPDATE players SET platform = NULL WHERE user_idx IN (?, ?)", {call.player, player});
    if (!platform.empty()) call.run("UPDATE players SET platform = ? WHERE user_idx = ?", {platform, player});
    closeSession(call, player);
}

/// Whoever types a code again, because the answer was lost, has the island already.
static bool hasMovedHere(const Call& call) {
    return call.integer("SELECT 1 FROM devices WHERE device = ? AND user_idx <> ? AND awaits",
                        {call.device, call.player});
}

Json moveHere(const Call& call) {
    enum { Arrived, OtherSystem, WrongPassword, NoSuchCode }; // all run on one system here
    std::string code = call.typed("move_code"), given = password(call);
    Json kept = call.row("user_idx, salt, digest", "FROM moves WHERE move_code = ? AND user_idx <> ? AND tries < ?",
                         {code, call.player, mostTries});
    if (kept.isNone()) return object({{"validate", hasMovedHere(call) ? Arrived : NoSuchCode}});
    if (digestOf(given, kept["salt"].text()) != kept["digest"].text()) {
        call.run("UPDATE moves SET tries = tries + 1 WHERE move_code = ?", {code});
        return object({{"validate", WrongPassword}});
    }
    move(call, kept["user_idx"].integer(), call.device);
    return object({{"validate", Arrived}});
}

Json forgetMoved(const Call&) { return {}; }

} // namespace server
