/*
 * Counts a play's time up to its whole and shows what is left. The whole must be above 0, since
 * the bar is divided by it.
 */
#include "game/minigames/widgets/GameClock.h"

#include "game/framework/sound/SoundManager.h"
#include "game/ui/Words.h"

#include <cmath>

COMPONENT(GameClock)

void GameClock::Start(float seconds, float passed) {
    _maxTime = seconds;
    _passedTime = passed;
    _Show();
}

void GameClock::Add(float seconds) {
    // Lengthens the whole as well: 15 of 30 seconds left and 10 more make 25 of 40.
    _maxTime += seconds;
    _Show();
}

bool GameClock::Run(float dt) {
    _passedTime = std::min(_passedTime + dt, _maxTime);
    _Show();
    return _passedTime < _maxTime;
}

void GameClock::_Show() {
    float left = _maxTime - _passedTime;
    timeBar->setValue(left / _maxTime);
    int seconds = int(countsBegun ? std::ceil(left) : left);
    // Runs each frame, so the text, shake and tick wait for the shown second to change.
    if (std::exchange(_shownSeconds, seconds) == seconds) return;
    timeTxt->showPhrase(Phrase::time(seconds, TimeStyle::Minutes));
    if (left > limitTimeCheckForSound) return;
    play(*timeIconTr, "Hurry");
    playSound("mini-tick-sound");
}
