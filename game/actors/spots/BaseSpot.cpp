/*
 * Handles what spots have in common: listing the top of a tree with the manager, taking over the
 * parent's land number, and opening or closing on an event. A spot with a parent is not listed,
 * since its parent answers for it.
 */
#include "game/actors/spots/BaseSpot.h"

#include "engine/motion/Animator.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/actors/spots/ActionSpot.h"

void BaseSpot::onEnable() {
    if (!_isChild) InteractiveObjectManager::Instance().AddSpot(*this);
}

void BaseSpot::onDisable() {
    if (_isChild || !InteractiveObjectManager::IsAlive()) return;
    InteractiveObjectManager::Instance().RemoveSpot(*this);
    ReleaseAll();
}

void BaseSpot::SetParent(BaseSpot& parent) {
    _isChild = true;
    UpdateNavGroupIdRecursive(parent.navGroupId);
}

static void gatherSpots(const Object& from, std::vector<Ref<ActionSpot>>& spots) {
    for (const Object* child : from.children()) {
        if (auto spot = child->get<ActionSpot>()) spots.push_back(spot);
        // The search stops at any spot, so what lies under a nested group is left to that group.
        if (!child->get<BaseSpot>()) gatherSpots(*child, spots);
    }
}

std::vector<Ref<ActionSpot>> BaseSpot::_SpotsBelow() const {
    std::vector<Ref<ActionSpot>> spots;
    gatherSpots(object(), spots);
    return spots;
}

void BaseSpot::RecvSpotEvent(SpotEventType type) {
    if (type == SpotEventType::Enable || type == SpotEventType::Disable) SetActivate(type == SpotEventType::Enable);
}

void BaseSpot::SetActivate(bool activation) {
    if (activation == object().active()) return;
    // Actors are let go before the object is hidden. Init comes after showing, because an override
    // may do nothing on an inactive object.
    if (!activation) ReleaseAll();
    object().setShown(activation);
    if (activation) Init();
}

void BaseSpot::TriggerSpotAnimator(Name trigger) {
    if (spotAnimator) spotAnimator->fire(trigger);
}
