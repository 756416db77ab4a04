#include "game/items/screens/TreasureFlyIcon.h"

#include "engine/motion/Sequence.h"
#include "engine/motion/TweenGroup.h"

COMPONENT(TreasureFlyIcon)

float TreasureFlyIcon::StartAni(Vec3 startPos, bool isRecipe, Asset<Sprite> icon, int count, Callback<void()> endCall) {
    recipeBg->setShown(isRecipe);
    materialImg->setSprite(icon);
    countTxt->setText("×" + std::to_string(count));
    transform().setPosition({startPos.x, startPos.y, 0});
    TweenGroup pop(object(), "Pop");
    pop.restart();
    sequence().wait(pop.length()).call(this, &IPoolObject::ReturnToPool).call(endCall);
    return pop.length();
}
