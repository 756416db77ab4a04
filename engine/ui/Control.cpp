/*
 * Derives one state from a control's flags, the groups around it and the selection, and shows it
 * through the StateStyles below. Pointer handlers set a flag and then call `refresh`, which calls
 * `onState` only when the state differs from the stored one.
 */
#include "engine/ui/Control.h"

#include "engine/object/Guard.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/ScreenEvents.h"
#include "engine/ui/StateStyle.h"

namespace engine {

COMPONENT(Control)

void Control::setInteractable(bool interactable) {
    interactable_ = interactable;
    refresh();
}

bool Control::usable() const { return interactable_ && CanvasGroup::allowsControls(object()); }
bool Control::selected() const { return screenEvents().selected() == this; }

ControlState Control::currentState() const {
    if (!usable()) return ControlState::Disabled;
    // Comes before Selected, so a press shows on a selected control too. A finger that slides off
    // while held ends the pressed look, and sliding back restores it.
    if (pressed_ && hovered_) return ControlState::Pressed;
    if (selected()) return ControlState::Selected;
    return hovered_ ? ControlState::Highlighted : ControlState::Normal;
}

void Control::refresh() {
    ControlState now = currentState();
    // While it isn't running nothing is shown; `onEnable` works out the state afresh.
    if (!running() || now == state_) return;
    state_ = now;
    guarded(*this, "onState", [&] { onState(now, false); });
}

static void showStyles(const Object& object) {
    if (Ref<StateStyle> style = object.get<StateStyle>()) style->refresh();
    // A child with a Control of its own is left out with all below it, as its styles follow that
    // control.
    for (const Object* child : object.children())
        if (!child->get<Control>()) showStyles(*child);
}

void Control::onState(ControlState, bool) { showStyles(object()); }

void Control::onEnable() {
    state_ = currentState();
    onState(state_, true);
}

void Control::onDisable() {
    // Otherwise it could come back still looking pressed or hovered.
    pressed_ = hovered_ = false;
    if (selected()) screenEvents().select(nullptr);
}

void Control::onPointerDown(const Pointer&) {
    pressed_ = true;
    refresh();
}

void Control::onPointerUp(const Pointer&) {
    pressed_ = false;
    refresh();
}

void Control::onPointerEnter(const Pointer&) {
    hovered_ = true;
    refresh();
}

void Control::onPointerExit(const Pointer&) {
    hovered_ = false;
    refresh();
}

} // namespace engine
