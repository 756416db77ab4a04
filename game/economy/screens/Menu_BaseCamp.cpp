/*
 * Shows the camp's level and one of four blocks for the next step: top level reached, area still
 * closed, level up possible, or hearts missing. Changes in hearts and newly appeared travel
 * objects pick the block again. A click only asks the controller for the level; the block, the
 * level texts and the particle effect follow from the BaseCampEnvLevelUp message.
 */
#include "game/economy/screens/Menu_BaseCamp.h"

#include "engine/particles/Emitter.h"
#include "engine/ui/ListView.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/economy/BaseCampController.h"
#include "game/economy/LandmarkController.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/screens/BaseCampLevelInfo.h"
#include "game/economy/screens/PowerUp.h"
#include "game/framework/MessageSender.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(Menu_BaseCamp)

void Menu_BaseCamp::onEnable() {
    if (!BaseCampController::Instance()) return;
    levelInfo->SetLevelData();
    _UpdateLevelUpInfo();
    for (auto code : {eMESSAGE_CODE::ChangeHeart, eMESSAGE_CODE::TravelObjectAppear})
        _messages.Listen(code, this, &Menu_BaseCamp::_UpdateLevelUpInfo);
    _messages.Listen(eMESSAGE_CODE::BaseCampEnvLevelUp, this, &Menu_BaseCamp::_OnLevelUp);
}

void Menu_BaseCamp::_UpdateLevelUpInfo() {
    const BaseCampController& camp = *BaseCampController::Instance();
    // The order of the tests matters: the top level wins over everything, and a closed area is
    // named before hearts are considered at all.
    Ref<Object> shown = camp.IsMaxEnvLevel()       ? maxLevel
                        : !camp.IsOpenTravelArea() ? needArea
                        : camp.CanLevelUp()        ? levelUpBtn
                                                   : needHeart;
    for (const Ref<Object>& block : {maxLevel, needArea, levelUpBtn, needHeart}) block->setShown(block == shown);

    const BigInteger& hearts = MoneyDataController::Instance()->GetTotalHeart();
    // The share is taken in whole percents while still a BigInteger, so that large heart counts
    // never have to fit an int or a float: 450 of 1200 gives 45000 / 1200 = 37, and the gauge
    // stands at 0.37. It is left as it was while another block is shown.
    if (shown == needHeart) levelUpGage->setValue(float((hearts * 100 / camp.NeedHeart()).toInt()) * 0.01f);
    needHeartTxt->showPlain("- {0}", camp.NeedHeart());
    upgradeHeartTxt->showPlain("- {0}", camp.NeedHeart());
    if (auto area = CSVDataManager::Instance().GetTravelAreaDataInAll(camp.OpenConditionTraveId()))
        needAreaTxt->show("local_landmark_discovery_value", Phrase(area->local_name));
}

void Menu_BaseCamp::_OnLevelUp() {
    _UpdateLevelUpInfo();
    levelInfo->UpdateLevelUp();
    levelUpEffect->show();
    levelUpEffect->get<Emitter>()->play();
}

void Menu_BaseCamp::OnClickBaseCampEnvLevelUp() {
    BaseCampController& camp = *BaseCampController::Instance();
    // Taken before the level changes, so that the effect starts from where the button was when it
    // was clicked.
    Vec3 button = levelUpBtn->transform().position();
    if (!camp.CanLevelUp() || !camp.LevelUpEnvLevel()) return;
    object().find<ListView>()->goTo(0, true);
    // A landmark takes the place of the usual show: the area effect and the gold power-up appear
    // only if RewardCampLevel returns false.
    if (!LandmarkController::Instance()->RewardCampLevel()) {
        MessageSender::Instance().TravelAreaLevelUpEffect(button);
        showGoldPowerUp(CSVDataManager::Instance().constantData().product_bonus_scale_by_envirionment_level);
    }
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
}
