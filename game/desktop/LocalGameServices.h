#pragma once

#include "game/platform/services/GameServices.h"

/// An account of this computer. Its owner is signed in without being asked.
class LocalGameServices : public GameServices {
public:
    void start(bool) override {}
    std::optional<Player> player() const override { return player_; }
    void signIn(engine::Callback<void(SignIn)> answered) override;
    void save(const std::string& slot, const SavedGame& game, engine::Callback<void(bool)> answered) override;
    void load(const std::string& slot, engine::Callback<void(const std::optional<std::string>&)> answered) override;

private:
    std::optional<Player> player_;
};
