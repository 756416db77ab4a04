/*
 * Plays a result's sound and tweens while input is held back for 0.6 seconds.
 */
#include "game/minigames/widgets/PlayResult.h"

#include "game/framework/sound/SoundManager.h"

Routine revealResult(UIBase& screen, std::string tweens) {
    constexpr float moment = 0.6f;
    // The holds last as long as these locals, so they must live until the wait is over.
    Hold busy = screen.blockInput(), onTop = screen.stayOnTop();
    playSound("mini-result-sound");
    play(screen.object(), tweens, &screen);
    co_await gameSeconds(moment);
}
