#pragma once

#include "engine/particles/Emitter.h"
#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

namespace Message {
struct DeactiveUseSkill;
}

/// How an effect ends: at once, or as its last particles fade.
ENUM(SkillEffectStopType, Clear, StopEmitting)

/// Plays an effect for a while whenever one skill has been used.
class SkillEffectController : public Component {
public:
    FIELDS(SkillEffectController, target, targetSkillId, duration, stopType)

private:
    void onEnable() override;
    void onDisable() override { _messages.StopListening(); }
    void _OnSkillUsed(const Message::DeactiveUseSkill& used);
    Routine _CoPlay();
    void _TurnOff();

    Ref<Emitter> target;
    int targetSkillId = 0;
    float duration = 1; ///< seconds of game time
    SkillEffectStopType stopType{};
    Routine _playing;
    MessageListeners _messages;
};
