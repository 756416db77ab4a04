/*
 * Shows and hides a part together with the UIMotion of its object, if it has one.
 */
#include "game/lobby/hud/MenuComponentElement.h"

#include "engine/motion/Sequence.h"
#include "engine/ui/CanvasGroup.h"
#include "game/ui/motion/UIMotion.h"

COMPONENT(MenuComponentElement)
COMPONENT(MainMenuBottom)

void MenuComponentElement::Show() {
    _bShow = true;
    // Without this, a hide still waiting for its motion would take away the part just called back.
    _seq.kill();
    object().show();
    if (auto motion = get<UIMotion>()) motion->Show();
}

void MenuComponentElement::Hide() {
    _bShow = false;
    // A second Hide must not restart the motion under way.
    if (!object().shown() || _seq.playing()) return;
    auto motion = get<UIMotion>();
    if (!motion) return object().hide();
    _seq = sequence().wait(motion->Hide()).call(this, [this] { object().hide(); });
}

void MenuComponentElement::SetAlpha(float alpha) {
    if (auto group = get<CanvasGroup>()) group->setAlpha(alpha);
}
