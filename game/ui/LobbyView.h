#pragma once

#include "engine/object/Hold.h"
#include "game/Engine.h"
#include "game/ui/E_MenuComponent.h"

#include <optional>
#include <vector>

/// What somebody leaves to be seen of the lobby.
struct LobbyWish {
    int parts = int(E_MenuComponent::AllShow);
    bool questNotice = true, bannerAd = true;
    std::optional<bool> topBar{}; ///< of those who care, the newest decides
    bool operator==(const LobbyWish&) const = default;
};

/// What is seen of the lobby, of the bar above it and of the notice of the quest. It follows from the mode of play and
/// from all who hold a wish, and changes once a frame: who closes one screen and opens another needs no care.
class LobbyView {
public:
    Hold take(LobbyWish wish);
    /// What is to be seen now.
    LobbyWish Wanted() const;

    /// Tells the lobby and the bar what has changed. Nobody else does.
    void Execute();
    /// Called when the parts of the lobby are new, and whole.
    void Reset() { _seen = whole; }

private:
    struct Held {
        LobbyWish wish;
        Holders holders;
    };
    static constexpr LobbyWish whole{.bannerAd = false, .topBar = true}; ///< an ad has to be asked for
    std::vector<Held> _wishes;
    LobbyWish _seen = whole;
};
