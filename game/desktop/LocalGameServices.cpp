/*
 * Signs in the owner of this computer and keeps saved games in the settings, one entry for each
 * slot. The results pass through answers(), so a script can have each call fail.
 */
#include "game/desktop/LocalGameServices.h"

#include "engine/device/Device.h"
#include "engine/math/Secure.h"
#include "engine/store/Store.h"
#include "game/desktop/Answers.h"

using namespace engine;

static GameServices::Player ownerOfThisComputer() {
    // The token is made once from 16 random bytes, 32 hex digits, and then kept. The id is a hash
    // of it, so the same player comes back at each start without the id being stored.
    if (!settings().has("accountToken")) settings().set("accountToken", hexDigits(secureBytes(16)));
    std::string token = settings().text("accountToken"), id = hexDigits(sha256(token));
    return {id, id, device().name(), token};
}

/// A planned wrong answer is that of a player who would rather be a guest.
void LocalGameServices::signIn(Callback<void(SignIn)> answered) {
    answers().give(ServiceCall::signIn, [this, answered](bool good) {
        if (good) player_ = ownerOfThisComputer();
        answered(good ? SignIn::Done : SignIn::Cancelled);
    });
}

void LocalGameServices::save(const std::string& slot, const SavedGame& game, Callback<void(bool)> answered) {
    answers().give(ServiceCall::savedGame, [slot, bytes = game.bytes, answered](bool good) {
        if (good) settings().set("savedGame " + slot, bytes);
        answered(good);
    });
}

void LocalGameServices::load(const std::string& slot, Callback<void(const std::optional<std::string>&)> answered) {
    answers().give(ServiceCall::savedGame, [key = "savedGame " + slot, answered](bool good) {
        // A failed call and an empty slot give the same nullopt, so the caller cannot tell them
        // apart.
        const bool isThere = good && settings().has(key);
        answered(isThere ? std::optional(settings().text(key)) : std::nullopt);
    });
}
