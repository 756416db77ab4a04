/*
 * Stages an egg from the knocking to its leaving: Knock brings it out, Speak and Open play its
 * animations and sounds, and PutAway shrinks and hides it. The index must lie between 0 and
 * EggCount() - 1, as the list is read unchecked. Knock is a coroutine of about 1.5 s (three pauses
 * of 0.3 s and a flight of 0.6 s), to be awaited before the egg is used.
 */
#include "game/events/pot/PotKitchen.h"

#include "engine/motion/Motion.h"
#include "game/framework/sound/SoundManager.h"
#include "game/ui/words/Playing.h"

COMPONENT(PotKitchen)

Routine PotKitchen::Knock(int egg) {
    constexpr int knocks = 3;
    constexpr float pause = 0.3f, flight = 0.6f;
    const Vec3 inPot{0, 2, 0};
    for (auto& other : eggs) other->hide();
    shine->hide();
    spoon->show();
    play(object(), "HammerAni");
    for (int knock = 0; knock < knocks; knock++) {
        co_await engineSeconds(pause);
        playSound(knockSound);
    }
    spoon->hide();
    splash->hide();
    splash->show();
    playSound(eggSound);

    Object& shell = *eggs[size_t(egg)];
    // Read before the egg is put into the pot, because the jump has to end here.
    Vec3 table = shell.transform().localPosition();
    killMotions(&shell);
    shell.show();
    TweenGroup(shell, "Open").reset();
    shell.transform().setLocalPosition(inPot);
    shell.transform().setLocalScale({0.3f, 0.3f, 0.3f});
    scale(&shell, 1, flight);
    jump(&shell, table, 1.4f, flight);
    co_await engineSeconds(flight);
    play(shell, "Land");
}

void PotKitchen::Speak(int egg) {
    play(*eggs[size_t(egg)], "Speak");
    playSound(voices.at(size_t(egg)));
}

void PotKitchen::Open(int egg) {
    play(*eggs[size_t(egg)], "Open");
    shine->show();
    playSound(openSound);
}

void PotKitchen::PutAway(int egg) {
    shine->hide();
    Ref<Object> shell = eggs[size_t(egg)];
    if (shell->shown()) scale(shell, 0, 0.25f).ease(Ease::InBack).then([shell] { shell->hide(); });
}
