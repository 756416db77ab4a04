/*
 * Combines two facts from the player's record, a cleared tutorial and a reward flag still unset,
 * afresh at each call.
 */
#include "game/lobby/CrossPromotion.h"

#include "game/data/definitions/TutorialValue.h"
#include "game/state/LocalUserInfo.h"

bool isCrossPromotionOffered() {
    const LocalUserInfo& player = *LocalUserInfo::Instance();
    return player.IsClearedTutorial(DefsValue::TutorialValue::TUTORIAL_EQUIP_ACCESSORY_ID) &&
           !player.User.isEndGetFernhollow2Reward;
}
