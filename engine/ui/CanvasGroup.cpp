/*
 * Holds the fading and blocking of a whole subtree. A changed alpha stirs the transform, while a
 * changed `interactable_` refreshes the controls below, since they store the state they show.
 */
#include "engine/ui/CanvasGroup.h"

#include "engine/ui/Control.h"

namespace engine {

COMPONENT(CanvasGroup)

void CanvasGroup::setAlpha(float alpha) {
    alpha = clamp01(alpha);
    if (alpha == alpha_) return;
    alpha_ = alpha;
    transform().stirred();
}

void CanvasGroup::setInteractable(bool interactable) {
    if (interactable == interactable_) return;
    interactable_ = interactable;
    for (const Ref<Control>& control : object().findAll<Control>(Hidden::Skip)) control->refresh();
}

void CanvasGroup::onEnable() { transform().stirred(); }
void CanvasGroup::onDisable() { transform().stirred(); }

bool CanvasGroup::allowsControls(const Object& object) {
    // Starts at the object itself and climbs to the scene; a single enabled group that is not
    // interactable is enough to block.
    for (const Object* above = &object; above; above = above->parentOrScene())
        if (auto group = above->get<CanvasGroup>(); group && group->enabled() && !group->interactable()) return false;
    return true;
}

} // namespace engine
