#include "game/economy/world/BaseCampObject.h"

#include "game/economy/BaseCampController.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(BaseCampObject)

void BaseCampObject::onStart() {
    auto camp = BaseCampController::Instance();
    if (!camp) return;
    camp->BaseCamp = this;
    _ShowLevel();
    _messages.Listen(eMESSAGE_CODE::BaseCampEnvLevelUp, this, &BaseCampObject::_ShowLevel);
}

void BaseCampObject::_ShowLevel() {
    int level = LocalUserInfo::Instance()->BaseCamp.envLevel;
    for (size_t i = 0; i < stages.size(); i++) stages[i]->setShown(level >= stageLevels.at(i));
}
