/*
 * Shows the line at 1.2 times its size and fully clear, then shrinks it to 1 and fades it in over
 * 0.35 seconds, with a sound.
 */
#include "game/events/bingo/EventBingoLine.h"

#include "engine/motion/Motion.h"
#include "engine/ui/CanvasGroup.h"
#include "game/framework/sound/SoundManager.h"

COMPONENT(EventBingoLine)

void EventBingoLine::DoShowLine() {
    constexpr float seconds = 0.35f, larger = 1.2f;
    object().show();
    transform().setLocalScale({larger, larger, 1});
    get<CanvasGroup>()->setAlpha(0);
    scale(&object(), 1, seconds);
    fade(get<CanvasGroup>(), 1, seconds);
    playSound("bingo-line-sound");
}
