/*
 * Declares a speech bubble and what it is given: the speaker, the text, the time to stay and what
 * to call at the end.
 */
#pragma once

#include "engine/motion/TweenGroup.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/effects/WorldPositionFollow.h"

namespace Pebblestone::Actor {
class BaseActor;
}

struct DialogueInfo {
    Ref<Pebblestone::Actor::BaseActor> target;
    Phrase message;
    Callback<void()> endAction;
    float waitTime = 0; ///< seconds between opening and closing
};

/// A bubble that opens over a traveler, stays and closes.
class DialogueSlot : public WorldPositionFollow {
public:
    FIELDS(DialogueSlot, messageTxt, bubble)

    void Init(DialogueInfo info);

    void Execute(float fElapsed) override;
    void _UpdatePosition() override;

protected:
    Ref<Object> _Kept() const override { return bubble; }

private:
    // Execute leads from Open through Wait to Close, and then back to None.
    enum class E_State { None, Open, Close, Wait };
    void _Play(std::string_view id, E_State state);

    Ref<LocalFont> messageTxt;
    Ref<Object> bubble;
    // The slot's own copy: Execute counts its waitTime down.
    DialogueInfo _info;
    E_State _state = E_State::None;
    TweenGroup _playing;
};
