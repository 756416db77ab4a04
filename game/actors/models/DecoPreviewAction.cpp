/*
 * Stages a performer at a decoration and keeps its action, effect and path going on three separate
 * timers. ShowDecoAction builds the actor, starts the animations and registers this component,
 * after which Execute drives everything. EndDecoAction destroys the actor and takes the
 * registration back, and is also the first step of each new show.
 */
#include "game/actors/models/DecoPreviewAction.h"

#include "game/actors/models/MiniGameActor.h"
#include "game/actors/parts/AttachObject.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/DefsAnimation.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/PluginUtil.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/motion/BezierSpline.h"
#include "game/scenery/effects/AnimatedObject.h"

COMPONENT(DecoPreviewAction)

using Pebblestone::PluginUtil;

void DecoPreviewAction::ShowDecoAction() {
    // Without this a second call would leave the earlier performer standing beside the new one.
    EndDecoAction();
    AttachObject::Prepare(effectPrefab, 3);
    const auto& row = *CSVDataManager::Instance().GetTravelerData(actionTravelerId);
    _decoActor = &MiniGameActor::Make(ResourceManager::LoadAsset<Template>(row.assets_bundle, row.prefab), "performer");
    PluginUtil::AttachTransform(_decoActor->object(), *startPosTr);
    if (attachObj) _decoActor->Hold(attachObj).transform().reset();
    // This comes after Hold, so that the thing in the hand gets the layer too.
    _decoActor->object().setLayerOfAll(object().layer());
    _DoStartAni();
    // An effect time of zero also makes the first Execute spawn an effect at once.
    _passedEffectTime = _passedLoopTime = _passedPathTime = 0;
    if (auto game = GamePlayManager::Instance()) game->AddRegistRoutine(this);
}

void DecoPreviewAction::EndDecoAction() {
    if (_decoActor) _decoActor->object().destroyNow();
    if (auto game = GamePlayManager::Instance()) game->RemoveRegistRoutine(this);
}

void DecoPreviewAction::onDestroy() {
    if (auto game = GamePlayManager::Instance()) game->RemoveRegistRoutine(this);
}

void DecoPreviewAction::_DoStartAni() {
    _decoActor->SetBool(DefsAnimation::param_LowerIdle, false);
    _decoActor->ResetTrigger(DefsAnimation::trigger_EndInternalLoop);
    _decoActor->SetTrigger(DefsAnimation::trigger_Reset);
    _decoActor->PlayAnimation(actorActionTrigger);
    if (decoAnimatedObject) decoAnimatedObject->SetTrigger(decoActionTrigger);
}

void DecoPreviewAction::_SpawnEffect() {
    auto effect = AttachObject::Take(effectPrefab);
    if (!effect) return;
    effect->Despawn(effectDuration);
    effect->Attach(attachPivot);
    effect->object().setLayerOfAll(object().layer());
}

/// Whether it has passed its limit, and so begins again.
static bool runsOver(float& timer, float elapsed, float limit) {
    const bool isOver = (timer += elapsed) > limit;
    if (isOver) timer = 0;
    return isOver;
}

void DecoPreviewAction::Execute(float fElapsed) {
    // A step of zero would leave the effect timer at zero and spawn another effect each time.
    if (!_decoActor || fElapsed <= 0) return;
    if (_passedEffectTime == 0) _SpawnEffect();
    // With a duration of 2 and steps of 0.5 the timer reaches 2 on the fourth step and wraps on
    // the fifth, so the sixth step spawns the next effect.
    runsOver(_passedEffectTime, fElapsed, effectDuration);
    if (loopOn && runsOver(_passedLoopTime, fElapsed, loopTime)) _DoStartAni();
    if (!pathMoveOn || !path) return;
    runsOver(_passedPathTime, fElapsed, pathDuration);
    // The time becomes a ratio along the path: 2 of 8 gives 0.25. After a wrap it is 0, the start
    // of the path.
    BezierSpline::Lead(_decoActor->transform(), path->GetPoint(inverseLerp(0, pathDuration, _passedPathTime)),
                       3 * fElapsed);
}
