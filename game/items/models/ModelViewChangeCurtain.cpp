/*
 * Lowers a curtain image, runs the given change behind it, and lifts it again.
 */
#include "game/items/models/ModelViewChangeCurtain.h"

#include "engine/motion/Sequence.h"

COMPONENT(ModelViewChangeCurtain)

void ModelViewChangeCurtain::ShowCurtain(Callback<void()> changeAction) {
    // Ends a run that is still under way, so that two sequences do not move the same image.
    _drawing.finish();
    Vec3 up{0, transform().size().y, 0};
    object().show();
    curtainImgRectTr->transform().setPlace(up);
    // With the default times the change runs at 0.25 s, the lift starts at 0.35 s and the object
    // hides at 0.6 s.
    _drawing = sequence()
                   .append(move(curtainImgRectTr, {}, curtainAniMoveTime).ease(Ease::OutCubic))
                   .call(changeAction)
                   .wait(curtainWaitTime)
                   .append(move(curtainImgRectTr, up, curtainAniMoveTime).ease(Ease::InCubic))
                   .call(&object(), &Object::hide);
}
