/*
 * Writes the camp's level, the next one and the bonus per level, either at once through
 * SetLevelData or partway through a pair of tweens through UpdateLevelUp.
 */
#include "game/economy/screens/BaseCampLevelInfo.h"

#include "engine/motion/TweenGroup.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/economy/BaseCampController.h"

COMPONENT(BaseCampLevelInfo)

void BaseCampLevelInfo::SetLevelData() {
    const BaseCampController& camp = *BaseCampController::Instance();
    levelTxt->show("local_condition_camp_level", camp.EnvLevel());
    nextLevel->setShown(!camp.IsMaxEnvLevel());
    nextLevelTxt->show("local_basecamp_next_level", camp.EnvLevel() + 1);
    nextValueTxt->showPlain(
        "×{0}", Phrase::percent(CSVDataManager::Instance().constantData().product_bonus_scale_by_envirionment_level));
}

void BaseCampLevelInfo::UpdateLevelUp() {
    // A second level up during the delay ends the first turn, so that two routines don't drive the
    // same tweens.
    _turning.stop();
    _turning = _CoLevelUp();
}

Routine BaseCampLevelInfo::_CoLevelUp() {
    TweenGroup start(object(), "Start"), end(object(), "End");
    end.pause();
    start.restart();
    // The old level stays in view for _delayTime, half a second by default; the texts change once
    // "End" has started.
    co_await engineSeconds(_delayTime);
    start.pause();
    end.restart();
    SetLevelData();
}

/// Its page fills it anew when it comes back.
void BaseCampLevelInfo::onDisable() {
    TweenGroup(object(), "Start").pause();
    TweenGroup(object(), "End").finish();
}
