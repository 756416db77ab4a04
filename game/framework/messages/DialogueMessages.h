#pragma once

#include "game/framework/Message.h"
#include "game/framework/localization/Phrase.h"

namespace Pebblestone::Actor {
class BaseActor;
}

namespace Message {

/// A line of dialogue over an actor.
struct ActorDialogue : Coded<eMESSAGE_CODE::ActorDialogue> {
    Ref<Pebblestone::Actor::BaseActor> Target;
    Phrase Message;
    Callback<void()> EndDialogue;
    float WaitTime = 0;
};

} // namespace Message
