/*
 * Decides when, where and how large hearts appear, while the base class runs the units. The number
 * of travelers decides which product ids have a unit; each unit gets its terms from the tables and
 * the heart boost, and a target from the heart objects or the travelers. Hearts themselves are
 * shown and removed through messages. While _isTutorial is set the units stand still, and a single
 * heart is driven by _nextTutorialHeart instead.
 */
#include "game/economy/production/HeartProductFactory.h"

#include "engine/motion/Sequence.h"
#include "game/actors/BaseActor.h"
#include "game/actors/HeartProductUnitCommonInterface.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/HeartProductData.h"
#include "game/economy/HappyObjectController.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/SkillController.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/MessageSender.h"
#include "game/travelers/TravelerController.h"
#include "game/tutorial/TutorialUI.h"
#include "game/ui/UIManager.h"

static constexpr int tutorialProductId = 0;

static Ref<Object> freeTraveler(const std::vector<Ref<Object>>& busy) {
    auto traveler = TravelerController::Instance()->GetEmptyTraveler(busy);
    return traveler ? &traveler->object() : nullptr;
}

void HeartProductFactory::Init() {
    _UpdateHeartProductUnits();
    _messages.Listen(eMESSAGE_CODE::TravelersChange, this, &HeartProductFactory::_OnTravelersChange);
    _messages.Listen(eMESSAGE_CODE::HeartBoostingStart, this, &HeartProductFactory::_OnBoostingStart);
    _messages.Listen(eMESSAGE_CODE::HeartBoostingStop, this, &HeartProductFactory::_OnBoostingStop);
}

void HeartProductFactory::_UpdateHeartProductUnits() {
    // A negative count is taken as no travelers.
    int travelers = std::max(TravelerController::Instance()->TotalTravelerCount(), 0);
    std::set<int> unlocked;
    for (const auto* row : CSVDataManager::Instance().GetHeartProductDataList(travelers)) unlocked.insert(row->id);
    _SetUnits(unlocked);
}

void HeartProductFactory::_OnTravelersChange() {
    if (!_IsTutorialRunning()) _UpdateHeartProductUnits();
}

void HeartProductFactory::_OnBoostingStart() {
    if (!_isTutorial) _UpdateProductInfos();
}

void HeartProductFactory::Execute(float elapsed) {
    if (!_isTutorial && _IsFirstAreaOpen()) _ExecuteUnits(elapsed);
}

ProductUnit::Terms HeartProductFactory::_TermsOf(int productId) const {
    CSVDataManager& tables = CSVDataManager::Instance();
    const CSVData::ConstantData& c = tables.constantData();
    // The id must be in the table, since the result of the search is dereferenced at once. The
    // keys of the units are row ids, so they meet this.
    const auto& row = **std::ranges::find(tables.HeartProductData(), productId, &CSVData::HeartProductData::id);
    ProductUnit::Terms terms{float(row.product_term), row.product_success_rate, c.heart_product_auto_collecting_rate,
                             float(c.heart_product_living_time)};
    // The terms are built anew from the table each time, so a boost is never applied twice. Units
    // hold a copy, which is why the boosting messages have to refresh it: with a factor of 0.5, a
    // term of 10 seconds becomes 5.
    if (MoneyDataController::Instance()->HeartBoosting.IsBoosting()) {
        terms.productTerm *= c.heart_boosting_base_reduce_product_term;
        terms.autoCollectionRate *= float(c.heart_boosting_increase_auto_collecting_rate);
        terms.livingTime *= c.heart_boosting_reduce_living_time;
    }
    return terms;
}

Ref<Object> HeartProductFactory::_FindTarget(const Targets& busy) const {
    // Once that area is open, half of the draws try a heart object first. If none is free, the
    // draw is not lost but goes on to the travelers.
    if (TravelAreaController::Instance()->LastOpenId() >= HappyObjectController::FIRST_AREA_ID && _Chance() < 0.5f)
        if (auto object = HappyObjectController::Instance()->GetEmptyHappyProductObject(busy)) return object;
    return freeTraveler(busy);
}

int HeartProductFactory::_DrawScale() const {
    // The skill's value scales the roll and not the rate, so a smaller value makes a double heart
    // likelier. With a rate of 0.1, a value of 1 lets rolls up to 0.1 win, and a value of 0.5
    // those up to 0.2.
    float roll = _Chance() * SkillController::ValueOf(DefsValue::E_SkillEffectType::IncreaseHeart_2x_Reward_Rate);
    return roll <= CSVDataManager::Instance().constantData().basic_prodcut_big_heart_rate ? 2 : 1;
}

void HeartProductFactory::_Appear(int productId, Ref<Object> target, int scale, bool bAutoCollect) {
    MessageSender::Instance().TravelHeartAppear(productId, target, scale, bAutoCollect);
}

void HeartProductFactory::_Collect(int productId, int scale) {
    MoneyDataController::Instance()->AcquireHeart(productId, nullptr, scale);
}

void HeartProductFactory::_Disappear(int productId, Ref<Object> target) {
    MessageSender::Instance().TravelHeartDisappear(productId, target);
}

void HeartProductFactory::ResetHeartUnit(int productId) {
    // In the tutorial the id does not matter: whichever heart was collected, the tutorial's own
    // one is scheduled again.
    _isTutorial ? ResetProductTutorial() : _ResetUnit(productId);
}

void HeartProductFactory::ShowDoubleHeartEffect(int productId) {
    auto unit = GetProductUnit(productId);
    // Without a target there is nobody to show the effect on, as with a unit that waits or works
    // unseen.
    if (!unit || !unit->Target()) return;
    for (Component* component : unit->Target()->components())
        if (auto* giver = dynamic_cast<HeartProductUnitCommonInterface*>(component))
            return giver->ShowDoubleHeartEffect();
}

void HeartProductFactory::SetTutorial(bool bActive) {
    // A repeated call with the same value must not disturb the units or the heart that is due.
    if (std::exchange(_isTutorial, bActive) == bActive) return;
    // Otherwise a heart that is still scheduled would appear after the tutorial has ended.
    _nextTutorialHeart.kill();
    if (!bActive) _Disappear(tutorialProductId, nullptr);
    for (auto& [productId, unit] : _dicProductUnit) {
        // Read before SetWait, which clears the target that _Disappear needs below.
        Ref<Object> target = unit.Target();
        bActive ? unit.SetWait() : ReadyProduct(unit);
        if (bActive && target) _Disappear(productId, target);
    }
}

void HeartProductFactory::ProductHeartTutorial() {
    if (auto traveler = freeTraveler({}))
        MessageSender::Instance().TravelHeartAppear(tutorialProductId, traveler, 1, false);
}

void HeartProductFactory::ResetProductTutorial() {
    _Disappear(tutorialProductId, nullptr);
    Ref<TutorialUI> tutorial = UIManager::Instance().tutorialUI;
    // Only one heart may be due at a time, even if this is called again during the delay.
    _nextTutorialHeart.kill();
    _nextTutorialHeart = sequence()
                             .wait(tutorial ? tutorial->autoProduceDelay : 0)
                             .call(this, &HeartProductFactory::ProductHeartTutorial);
}
