#pragma once

#include "engine/object/Callback.h"

#include <optional>
#include <string>

/// The player's account with the makers of the device, and the saved games that it keeps.
class GameServices {
public:
    enum class SignIn { Done, Failed, Cancelled }; ///< cancelled: by the player, who is a guest from then on
    struct Player {
        std::string id, legacyId, name;
        std::string token; ///< proves the id to our server, see IPlatform; nobody else may see it
    };
    struct SavedGame {
        std::string bytes, description;
        double playedSeconds = 0; ///< of two that were saved apart the longer one is kept
    };

    virtual ~GameServices() = default;

    virtual void start(bool writesLog) = 0;
    /// None while nobody is signed in.
    virtual std::optional<Player> player() const = 0;
    /// The game asks for it at its start, too. It never signs out: it notes by itself who would rather be a guest.
    virtual void signIn(engine::Callback<void(SignIn)> answered) = 0;

    virtual void save(const std::string& slot, const SavedGame& game, engine::Callback<void(bool)> answered) = 0;
    /// None when there is none, or it can't be read.
    virtual void load(const std::string& slot, engine::Callback<void(const std::optional<std::string>&)> answered) = 0;
};
