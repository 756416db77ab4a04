#pragma once

#include "game/ui/widgets/RewardIcon.h"

namespace Pebblestone::Actor {
class BaseActor;
}

/// The letter of one level, with what is in it.
class LetterButton : public Component {
public:
    FIELDS(LetterButton, letterObj, reward)

    /// `onTap` is told the level.
    void Init(Pebblestone::Actor::BaseActor& traveler, int level, Callback<void(int)> onTap);

private:
    std::vector<Ref<Object>> letterObj; ///< its looks: read, unread, locked
    Ref<RewardIcon> reward;
};
