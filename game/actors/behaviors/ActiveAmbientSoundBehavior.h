#pragma once

#include "game/actors/behaviors/ActionBehavior.h"

class AmbientSoundArea;

/// Sounds of a place that one action begins and another ends. At first they are silent.
class ActiveAmbientSoundBehavior : public ActionBehavior {
public:
    FIELDS(ActiveAmbientSoundBehavior, activeCheckOn, activeAction, activeDelay, inActiveCheckOn, inActiveAction,
           inActiveDelay, targetSounds)

    bool activeCheckOn = false, inActiveCheckOn = false;
    UpperBodyAction activeAction = UpperBodyAction::Idle, inActiveAction = UpperBodyAction::Idle;
    float activeDelay = 0, inActiveDelay = 0;
    std::vector<Ref<AmbientSoundArea>> targetSounds;

    void OnStartAction(BaseActor&, UpperBodyAction action, float) override;

protected:
    void onStart() override { _SetActive(false, 0); }

private:
    Routine _SetActive(bool active, float delay);
};
