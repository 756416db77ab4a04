// The side of MoneyDataController that earns.

#include "game/economy/MoneyDataController.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/DefsColor.h"
#include "game/data/tables/ConstantData.h"
#include "game/economy/BaseCampController.h"
#include "game/economy/Formulas.h"
#include "game/economy/SkillController.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/MessageSender.h"
#include "game/quests/QuestController.h"
#include "game/travelers/TravelerController.h"

using DefsValue::E_MoneyType;
using DefsValue::E_SkillEffectType;

static void showCollected(E_MoneyType moneyType, const BigInteger& amount, Ref<Object> target, Color color) {
    // Only the effect is dropped without a target; callers have added the money before.
    if (!target) return;
    MessageSender::Instance().MoneyAcquireEffect(moneyType, amount, target->transform().position() + Vec3{0, 2.5f, 0},
                                                 color);
}

void MoneyDataController::SyncData() {
    // Computed on each sync, unlike the factories below, which start only once until Release
    // clears the flag.
    CalcBaseHeartProduct();
    if (std::exchange(_isProducing, true)) return;
    HeartFactory.Init();
    HeartBoosting.UpdatePlayMode(GamePlayMode::Normal);
    TokenFactory.Init();
    TokenBoosting.UpdatePlayMode(GamePlayMode::Normal);
}

void MoneyDataController::InitTimeReward() {
    offlineReward.Init();
    giftGold.Init();
}

void MoneyDataController::Release() {
    _isProducing = false;
    HeartFactory.Remove();
    TokenFactory.Remove();
    onUpdateGold.removeAll();
}

// The rewards of time go on in any mode. Production and boosts stand still before the first
// SyncData and during a visit to a friend.
void MoneyDataController::Execute(float elapsed) {
    offlineReward.Execute();
    giftGold.Execute();
    if (!_isProducing || GamePlayManager::Instance()->PlayMode() == GamePlayMode::VisitFriend) return;
    HeartFactory.Execute(elapsed);
    TokenFactory.Execute(elapsed);
    HeartBoosting.Execute();
    TokenBoosting.Execute();
    ExplorationFactory.Execute(elapsed);
}

void MoneyDataController::CalcGoldPerSecond() {
    // Stored before the event is raised, so listeners that ask GetGoldPerSecond get the new value.
    _goldPerSecond = TravelAreaController::Instance()->GetPerSecondGoldProduct();
    onUpdateGold();
}

// The result is kept, not derived on demand, so it has to be called again when the visit bonus or
// the camp's talent changes.
void MoneyDataController::CalcBaseHeartProduct() {
    _baseHeartProduct =
        Formulas::heartsAtOnce(TravelerController::Instance()->GetTravelVisitHeartBonus(),
                               BaseCampController::TalentFactor(DefsValue::E_BaseCampTalentType::IncreaseProductHeart));
}

void MoneyDataController::SetTutorialOn() {
    HeartFactory.SetTutorial(true);
    HeartFactory.ProductHeartTutorial();
}

// Adds the hearts with immediate update, so the counter does not wait for the effect shown at the
// end. The unit is reset only after its hearts are added.
void MoneyDataController::AcquireHeart(int productId, Ref<Object> target, int nAcquireScale) {
    float boost = 1;
    // While boosting, the skill's value multiplies the scale from the table: 1.5 and 2 make 3.
    // Otherwise the factor stays 1.
    if (HeartBoosting.IsBoosting())
        boost = SkillController::ValueOf(E_SkillEffectType::HeartBoosting_Base_Product_Scale_2x) *
                float(CSVDataManager::Instance().constantData().heart_boosting_base_product_scale);
    bool isBig = nAcquireScale >= 2;
    if (isBig) HeartFactory.ShowDoubleHeartEffect(productId);
    BigInteger hearts = Formulas::collectedHearts(
        _baseHeartProduct, nAcquireScale, SkillController::ValueOf(E_SkillEffectType::IncreaseHeart_2x_Reward), boost);
    AddHeart(hearts, true);
    HeartFactory.ResetHeartUnit(productId);
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::AcquisitionOfHearts, 0);
    showCollected(E_MoneyType::Heart, hearts, target,
                  isBig ? DefsColor::BIG_HEART_EFFECT_COLOR : DefsColor::NORMAL_HEART_EFFECT_COLOR);
}

void MoneyDataController::AcquireToken(int actorKey, Ref<Object> target, int nAcquireScale) {
    // Any scale but 1 counts as big here, which picks both the skill and the colour. Hearts draw
    // that line at 2 and above.
    bool isBig = nAcquireScale != 1;
    float skill = SkillController::FactorOf(isBig ? E_SkillEffectType::IncreaseBigTokenReward
                                                  : E_SkillEffectType::IncreaseTokenReward);
    const CSVData::ConstantData& c = CSVDataManager::Instance().constantData();
    int boost = TokenBoosting.IsBoosting() ? c.token_boosting_product_scale : 1;
    // Whole numbers are multiplied first and the skill's factor last, then a fraction is rounded
    // up in the player's favour. With a boost of 2, scale 1, basic value 5 and factor 1.25, 12.5
    // becomes 13 tokens.
    int tokens = int(std::ceil(float(boost * nAcquireScale * c.token_product_basic_value) * skill));
    AddToken(tokens, true);
    TokenFactory.ResetTokenUnit(actorKey);
    showCollected(E_MoneyType::Token, tokens, target,
                  isBig ? DefsColor::BIG_TOKEN_EFFECT_COLOR : DefsColor::NORMAL_TOKEN_EFFECT_COLOR);
}
