/*
 * A state that loads its sound on entry, starts it at a set progress and shares one way of
 * stopping between leaving and being disabled.
 */
#pragma once

#include "engine/motion/StateBehavior.h"
#include "engine/template/Template.h"
#include "game/Engine.h"

/// A sound at the animator's object, heard from near by.
class PlayAudioEventBehavior : public StateBehavior {
    FIELDS(PlayAudioEventBehavior, targetNormalizedTime, audioEventPrefab, exitStop)
    float targetNormalizedTime = 0;
    Asset<Template> audioEventPrefab;
    bool exitStop = true;

    void onEnter(Animator&) override;
    void onPlay(Animator&, float progress) override;
    void onExit(Animator&) override { _Stop(); }

protected:
    void onDisable() override { _Stop(); }

private:
    void _Stop();

    // Cleared on entry, so each new visit plays the sound again.
    bool _isPlayed = false;
};
