#pragma once

#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

class HealingPointElement;
namespace Message {
struct DeactiveUseSkill;
struct HappyLevelAlarmActive;
struct HealingPointRecoveryActive;
} // namespace Message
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
    // None takes the shortcut away.
    void _OnHappyLevelAlarm(Ref<Pebblestone::Actor::BaseActor> actor);
    void _OnHealingPoint(const std::shared_ptr<HealingPointElement>& point);

    void _OnHappyLevelAlarmActive(const Message::HappyLevelAlarmActive& message);
    void _OnHealingPointRecoveryActive(const Message::HealingPointRecoveryActive& message);
    void _OnDeactiveUseSkill(const Message::DeactiveUseSkill& message);

    MessageListeners _messages;
};
