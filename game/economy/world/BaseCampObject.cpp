/*
 * Registers itself with the camp's controller at the start and shows the stages for the player's
 * stored level, then again at each level-up message. Without a controller it does neither.
 */
#include "game/economy/world/BaseCampObject.h"

#include "game/economy/BaseCampController.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(BaseCampObject)

void BaseCampObject::onStart() {
    auto camp = BaseCampController::Instance();
    if (!camp) return;
    camp->BaseCamp = this;
    _ShowOwnLevel();
    _messages.Listen(eMESSAGE_CODE::BaseCampEnvLevelUp, this, &BaseCampObject::_ShowOwnLevel);
}

void BaseCampObject::_ShowOwnLevel() { ShowLevel(LocalUserInfo::Instance()->BaseCamp.envLevel); }

void BaseCampObject::ShowLevel(int level) {
    // Stages add up: with stageLevels 1, 3 and 5, level 3 shows the first two. Each stage needs
    // its entry there, since at throws when one is missing.
    for (size_t i = 0; i < stages.size(); i++) stages[i]->setShown(level >= stageLevels.at(i));
}
