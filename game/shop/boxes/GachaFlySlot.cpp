/*
 * Moves the picture of a prize to a random end point; place, size and alpha follow from the given
 * time alone, not from the frame before.
 */
#include "game/shop/boxes/GachaFlySlot.h"

#include "engine/math/Random.h"
#include "engine/motion/Ease.h"
#include "engine/ui/Image.h"

COMPONENT(GachaFlySlot)

void GachaFlySlot::AniStart(Asset<Sprite> icon, float delay) {
    get<Image>()->setSprite(icon);
    _delay = delay;
    _vEndPosition = {dice().range(-moveRangeX, moveRangeX), dice().range(moveRangeY.x, moveRangeY.y)};
    object().hide();
}

void GachaFlySlot::Execute(float time) {
    const float part = (time - _delay) / moveDuration;
    object().setShown(part >= 0 && part < 1);
    if (!object().shown()) return;
    const float way = eased(Ease::OutCubic, part);
    transform().setAnchoredPosition(_vEndPosition * way);
    transform().setLocalScale(0.4f + way);
    // Opaque for three quarters of the time, then fading: at part 0.9 the alpha is 0.4.
    get<Image>()->setAlpha(std::min(1.f, 4 * (1 - part)));
}
