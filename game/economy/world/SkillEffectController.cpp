/*
 * Listens for used skills while enabled, and runs the effect as a routine that plays, waits and
 * turns it off.
 */
#include "game/economy/world/SkillEffectController.h"

#include "game/economy/SkillElement.h"
#include "game/framework/messages/LandMarkMessages.h"

COMPONENT(SkillEffectController)

void SkillEffectController::onEnable() {
    _messages.Listen(this, &SkillEffectController::_OnSkillUsed);
    _TurnOff();
}

void SkillEffectController::_OnSkillUsed(const Message::DeactiveUseSkill& used) {
    if (used.SkillElement->skillId != targetSkillId) return;
    // An earlier run must stop first, or its end would cut the new one short: with a duration of
    // 3, a second use after 2 seconds would end 1 second later.
    _playing.stop();
    _playing = _CoPlay();
}

Routine SkillEffectController::_CoPlay() {
    target->object().show();
    target->play();
    co_await gameSeconds(duration);
    _TurnOff();
}

void SkillEffectController::_TurnOff() {
    target->stop();
    if (stopType == SkillEffectStopType::Clear) target->clear();
}
