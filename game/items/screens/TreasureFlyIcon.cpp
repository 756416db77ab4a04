/*
 * Fills a pooled icon, plays its Pop animation at the given place and then returns it to its pool.
 */
#include "game/items/screens/TreasureFlyIcon.h"

#include "engine/motion/Sequence.h"
#include "engine/motion/TweenGroup.h"

COMPONENT(TreasureFlyIcon)

void TreasureFlyIcon::StartAni(Vec3 startPos, bool isRecipe, const DefsFunc::IconAndName& found, int count) {
    recipeBg->setShown(isRecipe);
    materialImg->setSprite(found.icon);
    nameTxt->showPhrase(found.name);
    countTxt->setText("×" + std::to_string(count));
    transform().setPosition({startPos.x, startPos.y, 0});
    TweenGroup pop(object(), "Pop");
    pop.restart();
    // The wait is read from the animation, so the icon stays out for as long as Pop lasts.
    sequence().wait(pop.length()).call(this, &IPoolObject::ReturnToPool);
}
