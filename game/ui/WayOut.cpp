/*
 * Picks the control that leads off the screen on top and touches it. touchWayOut takes the
 * controls within reach, lets wayOut choose among them, and does nothing when there is no choice.
 */
#include "game/ui/WayOut.h"

#include "engine/app/Person.h"
#include "engine/ui/Control.h"
#include "game/lobby/TopUI.h"
#include "game/ui/widgets/buttons/CustomButtonSound.h"

#include <ranges>

static bool leadsBack(const Ref<Object>& control) {
    auto sound = control->get<CustomButtonSound>();
    return sound && sound->sound().toText() == "back-sound";
}

static bool saysNo(const Ref<Object>& control) { return control->name() == "_cancelBtn" || control->name() == "noBtn"; }

Ref<Object> wayOut(const engine::Elements& usable) {
    // Kind comes before place: a "back-sound" button anywhere in the list beats a "noBtn" that
    // stands later. Within one kind the last control wins.
    for (auto isWayOut : {&leadsBack, &saysNo})
        for (const Ref<Object>& control : usable | std::views::reverse)
            if (isWayOut(control)) return control;
    // Only this last pass leaves out what lies under a TopUI; the passes above accept it.
    for (const Ref<Object>& control : usable | std::views::reverse)
        if (control->get<Control>() && !control->findAbove<TopUI>()) return control;
    return nullptr;
}

void touchWayOut() {
    auto control = wayOut(engine::controlsWithinReach());
    if (!control) return;
    const Vec2 place = touchPoint(*control);
    engine::person::touch(place, place, 0);
    engine::person::wait(0.4f); // the next popup may have the same button, which ignores the rest of a double tap
}
