/*
 * Builds an actor around a model and lets it hold things in its right hand.
 */
#include "game/actors/models/MiniGameActor.h"

#include "engine/motion/Animator.h"

COMPONENT(MiniGameActor)

MiniGameActor& MiniGameActor::Make(const Asset<Template>& model, std::string name) {
    auto& actor = Object::make(std::move(name)).add<MiniGameActor>();
    model->make(&actor.object());
    // The base class would turn it by 180 degrees. Init applies this rotation and searches the
    // model for its parts, so both lines above it must come first.
    actor.startRot = {};
    actor.Init();
    return actor;
}

void MiniGameActor::Init() {
    ModelActor::Init();
    attachRightHand = GetAttachPivot(AttachPivotType::RightHand);
}

Object& MiniGameActor::Hold(const Asset<Template>& thing) {
    ShowOwnBelonging(attachRightHand, AttachPivotType::RightHand, false);
    return thing->make(attachRightHand);
}

void MiniGameActor::SetInt(Name hashId, int param) { animator->set(hashId, param); }
