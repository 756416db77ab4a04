#pragma once

#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

namespace Message {
struct HappyLevelAlarmActive;
}
namespace Pebblestone::Actor {
class BaseActor;
}

/// Asks for the shortcuts of features that only tell how they are.
class QuickMenuButtonHelper : public Mortal {
public:
    void Init();

private:
    void _InitEvent();
    void _OnHeartBoostingAds();
    void _OnPhotoMission(bool isOffered);
    /// None takes the shortcut away.
    void _OnHappyLevelAlarm(Ref<Pebblestone::Actor::BaseActor> actor);
    void _OnHappyLevelAlarmActive(const Message::HappyLevelAlarmActive& message);

    MessageListeners _messages;
};
