/*
 * Takes one recipe through its states: NotOpen to Ready once the player has the recipe item,
 * InProduction through Start, Complete through time or FinishEarly, and back to Ready through
 * Collect. The state is kept in DecoDataInfo and read anew at each call, while the handler counts
 * the passed seconds itself. Each change goes through UpdateState, which stores it, syncs the
 * count and then sends the message.
 */
#include "game/deco/DecoMakingHandler.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/DecoMakingData.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/deco/DecoObjectController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/InventoryController.h"
#include "game/platform/LogManager.h"
#include "game/quests/QuestController.h"
#include "game/rewards/Price.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"

#include <cmath>

// Each row is found through the one before, so the members must stay declared in the order recipe,
// making, object. The lookups are dereferenced at once: the recipe id must have all three rows.
DecoMakingHandler::DecoMakingHandler(int recipeId)
    : decoRecipeData(*CSVDataManager::Instance().GetDecoRecipeData(recipeId))
    , decoMakingData(*CSVDataManager::Instance().GetDecoMakingData(decoRecipeData.linked_making_id))
    , decoObjectData(*CSVDataManager::Instance().GetDecoObjectData(decoMakingData.result_deco_id)) {
    SyncWithClock();
}

DecoMakingSlotState DecoMakingHandler::State() const {
    auto saved = DecoDataInfo::Instance()->GetDecoMakingData(decoRecipeData.id);
    return saved ? saved->currentState : DecoMakingSlotState::NotOpen;
}

int DecoMakingHandler::Material::Missing() const {
    // Needing 5 and having 3 gives 2; a surplus gives 0, which Refusal reads as nothing missing.
    return std::max(amount - InventoryController::Instance()->GetItemCount(id), 0);
}

std::vector<DecoMakingHandler::Material> DecoMakingHandler::Materials() const {
    const CSVData::DecoMakingData& row = decoMakingData;
    std::vector<Material> all{{row.material_id1, row.material_amount1},
                              {row.material_id2, row.material_amount2},
                              {row.material_id3, row.material_amount3}};
    // Unused material columns hold 0 and must not reach the inventory calls.
    std::erase_if(all, [](const Material& one) { return one.id == 0 || one.amount == 0; });
    return all;
}

// Returns the text key of the first obstacle, so the order of the checks decides which one the
// player reads; nullptr means none. The recipe's own state is tested in IsPossibleMaking.
const char* DecoMakingHandler::Refusal() const {
    if (!DecoObjectController::Instance()->CheckGetDecoObjectAble(decoObjectData.id))
        return "local_deco_exceeded_count";
    if (DecoDataInfo::Instance()->IsMaking()) return "local_deco_already_production";
    if (std::ranges::any_of(Materials(), &Material::Missing)) return "local_deco_lack_material";
    return nullptr;
}

bool DecoMakingHandler::IsPossibleMaking() const { return State() == DecoMakingSlotState::Ready && !Refusal(); }

// Goes below 0 when the time ran out before Execute noticed it, for example after a long pause.
float DecoMakingHandler::Remaining() const { return decoMakingData.MakingTime() - float(_passedTime); }

int DecoMakingHandler::RubyCost() const {
    if (UIManager::Instance().TutorialId() == DefsValue::TutorialValue::TUTORIAL_DECO_CRAFT) return 0;
    // A started unit of time costs a whole ruby: with 60 seconds per ruby, 125 seconds left cost
    // 3. The lower bound covers a negative remainder.
    return std::max(
        int(std::ceil(Remaining() / float(CSVDataManager::Instance().constantData().craft_exchange_time_by_ruby))), 0);
}

bool DecoMakingHandler::IsAdOffered() const {
    // Compares whole minutes: with a limit of 300 seconds, 299 seconds left count as 4 and are
    // offered, while 300 count as 5 and are not.
    return int(std::floor(Remaining() / 60)) <
           CSVDataManager::Instance().constantData().craft_immediate_commit_time_by_ads / 60;
}

void DecoMakingHandler::Open() {
    if (State() == DecoMakingSlotState::NotOpen && InventoryController::Instance()->IsHaveItem(decoRecipeData.id))
        UpdateState(DecoMakingSlotState::Ready);
}

bool DecoMakingHandler::Start() {
    // Tested before anything is removed, so a refused start costs no material.
    if (!IsPossibleMaking()) return false;
    for (const Material& material : Materials())
        InventoryController::Instance()->RemoveItem(material.id, material.amount);
    UpdateState(DecoMakingSlotState::InProduction);
    return true;
}

bool DecoMakingHandler::FinishEarly(int rubies) {
    if (State() != DecoMakingSlotState::InProduction) return false;
    // A cost of 0, as RubyCost gives in the crafting tutorial, skips payment and logs. A failed
    // payment leaves the production running.
    if (const Price price{DefsValue::E_MoneyType::Ruby, rubies}; rubies > 0) {
        if (!pay(price)) return false;
        LogManager::OnAnalyticsLogEvent("Ruby_Use", "DecoCraft", rubies);
        InventoryController::Instance()->SendGetItemLog(E_GetItemRoute::DecoCraft, DefsValue::E_RewardType::None, 0,
                                                        std::string("ForceCompleteDecoCraft"), price.logged(), "0");
    }
    UpdateState(DecoMakingSlotState::Complete);
    return true;
}

void DecoMakingHandler::Collect() {
    // A second call finds the state Ready and gives nothing.
    if (State() != DecoMakingSlotState::Complete) return;
    const int id = decoObjectData.id;
    // Added before UpdateState, so the user data update made there comes after the decoration has
    // been handed over.
    DecoObjectController::Instance()->AddDecoObject(id, 1, true);
    UpdateState(DecoMakingSlotState::Ready);
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::DecoMaking, id);
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::GetDecoMakingCount, 0);
    MessageSender::Instance().UpdateDecoMakingGetReward(id);
    InventoryController::Instance()->SendGetItemLog(
        E_GetItemRoute::DecoCraft, DefsValue::E_RewardType::Deco, id, 1,
        {{.priceType = E_GetItemPrice::DecoCraft, .priceId = decoMakingData.id, .priceCount = 1}}, "0");
}

void DecoMakingHandler::Execute(float elapsed) {
    if (State() != DecoMakingSlotState::InProduction) return;
    _passedTime += elapsed;
    // At exactly 0 seconds the recipe is still in production; a later frame completes it.
    if (Remaining() < 0) UpdateState(DecoMakingSlotState::Complete);
}

// Replaces the count with the time since the saved start, so time away from the game counts too:
// started at 1000, now 1090, gives 90. A start later than the current time gives 0.
void DecoMakingHandler::SyncWithClock() {
    if (State() != DecoMakingSlotState::InProduction) return;
    const double start = DecoDataInfo::Instance()->GetDecoMakingData(decoRecipeData.id)->startTime;
    _passedTime = std::max(GameTimer::Instance().CurrentTime() - start, 0.0);
}

// The new state is stored first because SyncWithClock reads it back, and the message goes last so
// that listeners find state and passed time already up to date.
void DecoMakingHandler::UpdateState(DecoMakingSlotState state) {
    DecoDataInfo::Instance()->UpdateDecoMakingDataInfo(decoRecipeData.id, state);
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
    SyncWithClock();
    MessageSender::Instance().UpdateDecoMakingState(decoRecipeData.id, state, 0);
}
