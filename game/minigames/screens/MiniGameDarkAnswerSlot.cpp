/*
 * Shows a wanted traveler's picture dimmed, then at full strength with a mark once found; Init
 * restores the dim look for another play.
 */
#include "game/minigames/screens/MiniGameDarkAnswerSlot.h"

#include "game/ui/words/Playing.h"

COMPONENT(MiniGameDarkAnswerSlot)

void MiniGameDarkAnswerSlot::Init(bool isSpecial, Asset<Sprite> picture) {
    answerImg->setSprite(picture);
    answerImg->setAlpha(0.7f);
    specialObj->setShown(isSpecial);
    foundObj->hide();
}

void MiniGameDarkAnswerSlot::EndFindAnswer() {
    answerImg->setAlpha(1);
    foundObj->show();
    play(object(), "Found");
}
