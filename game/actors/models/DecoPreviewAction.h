/*
 * Declares the preview's settings, which say who acts, with what and how often, and the timers
 * that Execute advances between ShowDecoAction and EndDecoAction.
 */
#pragma once

#include "engine/fields/Name.h"
#include "engine/template/Template.h"
#include "game/Engine.h"
#include "game/framework/loop/IGameRoutineUpdate.h"

class AnimatedObject;
class BezierSpline;
class MiniGameActor;

/// Shows a decoration that is for sale in use: a traveler acts at it, again and again.
class DecoPreviewAction : public Component, public IGameRoutineUpdate {
public:
    FIELDS(DecoPreviewAction, actionTravelerId, actorActionTrigger, startPosTr, attachObj, decoAnimatedObject,
           decoActionTrigger, effectPrefab, attachPivot, effectDuration, loopOn, loopTime, pathMoveOn, path,
           pathDuration)

    int actionTravelerId = 1;
    Name actorActionTrigger;
    Ref<Object> startPosTr;
    Asset<Template> attachObj; ///< in its right hand
    OptionalRef<AnimatedObject> decoAnimatedObject;
    // Fired along with the actor's action at each start; unused without decoAnimatedObject.
    Name decoActionTrigger;
    Asset<Template> effectPrefab;
    OptionalRef<Object> attachPivot;
    // Both how long an effect lives and the time after which the next one is due.
    float effectDuration = 0;
    bool loopOn = false, pathMoveOn = false;
    // Counts only with loopOn; otherwise the action is started once.
    float loopTime = 0;
    OptionalRef<BezierSpline> path;
    // Time for one run along the path, which then begins again; needs pathMoveOn and a path.
    float pathDuration = 0;

    void ShowDecoAction();
    void EndDecoAction();
    void Execute(float fElapsed) override;

private:
    void onDestroy() override;
    void _DoStartAni();
    void _SpawnEffect();

    Ref<MiniGameActor> _decoActor;
    float _passedEffectTime = 0, _passedLoopTime = 0, _passedPathTime = 0;
};
