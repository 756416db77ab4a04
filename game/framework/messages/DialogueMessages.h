#pragma once

#include "game/framework/Message.h"

namespace Pebblestone::Actor {
class BaseActor;
}

namespace Message {

/// A line of dialogue over an actor.
struct ActorDialogue : Coded<eMESSAGE_CODE::ActorDialogue> {
    Ref<Pebblestone::Actor::BaseActor> Target;
    std::string Message;
    Callback<void()> EndDialogue;
    float WaitTime = 0;
};

} // namespace Message
