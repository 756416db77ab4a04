/*
 * Runs an endless coroutine that hides the children, then launches them in turn, each shrinking as
 * it flies on its own random arc.
 */
#include "game/items/screens/CraftingAniBox.h"

#include "engine/math/Random.h"
#include "engine/motion/Motion.h"

COMPONENT(CraftingAniBox)

Routine CraftingAniBox::_Jump() {
    static Random whim; // apart from the dice that decide what the player gets
    for (Object* piece : object().children()) piece->transform().setLocalScale(0);
    for (size_t turn = 0;; turn++) {
        co_await gameSeconds(whim.range(0.2f, 0.4f));
        Object* piece = object().children()[turn % object().children().size()];
        // A piece can come round again in mid-flight: with two children it returns after 0.4 to
        // 0.8 seconds, while its jump lasts up to 1.
        killMotions(piece);
        piece->transform().setAnchoredPosition({});
        piece->transform().setLocalScale(1);
        float seconds = whim.range(0.5f, 1.f), power = whim.range(20.f, 70.f);
        float aside = whim.range(20.f, 50.f) * (whim.below(2) ? 1 : -1);
        jump(piece, {aside, whim.range(0.f, power * 0.8f), 0}, power, seconds).ease(Ease::OutCirc);
        scale(piece, 0, seconds).ease(Ease::InBack);
    }
}
