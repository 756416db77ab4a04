/*
 * Restarts the line's "Show" or "Hide" tweens; only speak() also shows the object itself.
 */
#include "tests/gallery/Story.h"

#include "engine/motion/TweenGroup.h"
#include "engine/object/Link.h"

using namespace engine;

COMPONENT(Story)

void Story::speak() {
    line->show();
    TweenGroup(*line, "Show").restart();
}

void Story::fallSilent() { TweenGroup(*line, "Hide").restart(); }
