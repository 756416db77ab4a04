/*
 * Scatters the child objects anew whenever the sky is shown and lets each grow and shrink in an
 * endless loop of its own.
 */
#include "game/minigames/widgets/StarSky.h"

#include "engine/math/Random.h"
#include "engine/motion/Sequence.h"
#include "engine/ui/Graphic.h"

COMPONENT(StarSky)

void StarSky::onEnable() {
    for (Object* star : object().children()) {
        // A share of the sky's width and height, so the stars spread over any size.
        Vec2 place{dice().range(0.0f, 1.0f), dice().range(0.0f, 1.0f)};
        star->transform().setAnchors(place, place);
        star->transform().setLocalScale(0);
        star->get<Graphic>()->setColor(bgStarColor[size_t(dice().below(int(bgStarColor.size())))]);
        // Both times count twice in a loop, so one lasts from 6 to 32 seconds and the stars drift
        // out of step.
        float seconds = dice().range(2.0f, 6.0f), pause = dice().range(1.0f, 10.0f);
        _twinkles.push_back(sequence()
                                .append(scale(star, dice().range(0.35f, 1.2f), seconds).ease(Ease::OutSine))
                                .wait(pause)
                                .append(scale(star, 0.0f, seconds).ease(Ease::InSine))
                                .wait(pause)
                                .loop());
    }
}

void StarSky::onDisable() {
    // The loops never end by themselves; without this, showing the sky again would set a second
    // one on each star.
    for (Motion& twinkle : std::exchange(_twinkles, {})) twinkle.kill();
}
