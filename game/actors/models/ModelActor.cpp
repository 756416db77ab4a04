/*
 * Sets up a model for show and finds the places on it where things hang. Init has to run once the
 * model is in place, since it looks up the animator that PlayAnimation fires.
 */
#include "game/actors/models/ModelActor.h"

#include "engine/motion/Animator.h"

void ModelActor::Init() {
    animator = object().find<Animator>();
    SetTransform(startRot, startPos, startScale);
    // The state behaviors go, so that states only play their animation and run no game logic.
    for (const auto& behavior : object().findAll<StateBehavior>()) behavior->object().remove(behavior);
}

void ModelActor::SetTransform(Vec3 Rot, Vec3 pos, Vec3 scale) {
    transform().setLocalAngles(Rot);
    SetTransform(pos, scale);
}

void ModelActor::SetTransform(Vec3 pos, Vec3 scale) {
    transform().setLocalPosition(pos);
    transform().setLocalScale(scale);
}

void ModelActor::PlayAnimation(Name animationName) {
    if (animator) animator->fire(animationName);
}

Ref<Object> ModelActor::PivotOf(const Object& model, AttachPivotType type) {
    // Indexed by AttachPivotType, so the order must follow that enum. A type beyond the list has
    // no pivot.
    constexpr const char* bones[] = {"hat", "neck", "back", "eye", "mouth", "leftHand", "rightHand", "custom"};
    if (size_t(type) >= std::size(bones)) return nullptr;
    Ref<Object> found;
    // Each of the two eyes is called so too.
    model.search(Hidden::Include, [&](Object& part) {
        if (part.name() == bones[int(type)] && part.parent()->name() != "eyes") found = &part;
        return bool(found);
    });
    return found;
}

void ModelActor::ShowOwnBelonging(Ref<Object> pivot, AttachPivotType type, bool isShown) {
    // The child is named after the pivot type, such as ownRightHand. Without a pivot or such a
    // child nothing happens.
    if (auto own = pivot ? pivot->child("own" + enumName(type)) : nullptr) own->setShown(isShown);
}
