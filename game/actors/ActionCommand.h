#pragma once

#include "engine/fields/Name.h"
#include "game/actors/ActorTypes.h"

namespace Pebblestone::Actor {

/// One action that an actor is to play. Templates write it as "Eating", "Eating 5" or, with a result, "Eating 5 2".
struct ActionCommand {
    UpperBodyAction action = UpperBodyAction::Idle;
    float duration = -1; ///< game seconds; with 0 or less its animation or somebody else ends it
    bool isWanderingPointIdle = false;
    int resultParam = -1; ///< from 0 on, the animator's "Result"
    Callback<void(BaseActor&, UpperBodyAction, float)> startActionCallback;
    Callback<void(BaseActor&, UpperBodyAction)> endActionCallback;

    /// What begins it in an animator; none for the actions that have no state.
    Name Trigger() const;

    static ActionCommand fromText(std::string_view text);
    std::string toText() const;
};

} // namespace Pebblestone::Actor

using Pebblestone::Actor::ActionCommand;
