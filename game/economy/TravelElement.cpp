/*
 * Runs one travel area from locked to open and through its levels. Products and fee are stored
 * figures: _SetLevel() works them out from the level, the table row and the bonuses of travelers,
 * camp and talents, and CalcTravel() does so again when a bonus changes. Update() pays the stored
 * product at the end of each term. OpenTravel() and UpgradeLevel() take the price first, then
 * change the state, and then send the message that makes TravelAreaController sum up again.
 */
#include "game/economy/TravelElement.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/DefsColor.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/TravelAreaRubyOpenData.h"
#include "game/economy/BaseCampController.h"
#include "game/economy/Formulas.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/Util.h"
#include "game/items/InventoryController.h"
#include "game/platform/LogManager.h"
#include "game/quests/QuestController.h"
#include "game/rewards/Price.h"
#include "game/rewards/Rewards.h"
#include "game/scenery/TravelArea.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"

using DefsQuest::E_QuestTermType;
using DefsValue::E_BaseCampTalentType;

void TravelElement::SetData(const CSVData::TravelAreaData& row, Found<DataObject::LocalTravelAreaData> saved) {
    _areaTableData = &row;
    _termTimer = 0;
    _listRewardInfo = {DefsFunc::CreateRewardInfo(row.reward_type_1, row.reward_id_1, row.reward_amount_1),
                       DefsFunc::CreateRewardInfo(row.reward_type_2, row.reward_id_2, row.reward_amount_2),
                       DefsFunc::CreateRewardInfo(row.reward_type_3, row.reward_id_3, row.reward_amount_3),
                       DefsFunc::CreateRewardInfo(row.reward_type_4, row.reward_id_4, row.reward_amount_4)};
    // The row has four reward slots, and unused ones are dropped here so that granting and showing
    // needn't test for them.
    std::erase_if(_listRewardInfo, [](auto& reward) { return reward.RewardType == DefsValue::E_RewardType::None; });
    _openFee = Formulas::areaOpenFee(row);
    // The first area can be opened from the start, any other once the save has the one before it
    // as open. The save is asked because the controller is still filling its list at this point.
    if (!saved || !saved->isOpen)
        return UpdateLockState(row.id == 1 || LocalUserInfo::Instance()->IsOpenedArea(row.id - 1));
    // The state has to be set before the level, since CalcUpgradeLevelFee() gives the opening fee
    // for as long as the area isn't open.
    _eState = E_State::Open;
    _SetLevel(saved->level);
}

// Figures

BigInteger TravelElement::GetLevelUpgradeProduct(int level) const {
    const TravelerController& travelers = *TravelerController::Instance();
    return Formulas::areaGold(*_areaTableData, level,
                              {.visitors = travelers.GetTravelVisitGoldBonus(),
                               .happiness = travelers.GetHappinessBonus(),
                               .camp = BaseCampController::Instance()->ProductBonusGold(),
                               .talent = BaseCampController::TalentFactor(E_BaseCampTalentType::IncreaseProductGold)});
}

BigInteger TravelElement::GetLevelUpgradeFee(int level) const {
    return Formulas::areaLevelFee(*_areaTableData, level,
                                  BaseCampController::TalentFactor(E_BaseCampTalentType::DiscountAreaUpgradeFee));
}

// A product of 600 with a term of 30 seconds makes 20 per second. _nextLevelProduct holds only the
// gain, so 660 at the next level is kept as 60, still per term.
void TravelElement::CalcGoldProduct() {
    _totalProduct = GetLevelUpgradeProduct(_areaLevel);
    _goldPerSecondProduct = _totalProduct / _Term();
    _nextLevelProduct = GetLevelUpgradeProduct(_areaLevel + 1) - _totalProduct;
}

void TravelElement::CalcUpgradeLevelFee() { _upgradeFee = IsOpen() ? GetLevelUpgradeFee(_areaLevel) : _openFee; }

/// What a spoiled save says may be beyond all reckoning.
void TravelElement::_SetLevel(int level) {
    // This doesn't fire onUpdateInfo; callers do that themselves once their state is complete.
    _areaLevel = std::min(level, CSVDataManager::Instance().constantData().area_level_max);
    CalcGoldProduct();
    CalcUpgradeLevelFee();
}

void TravelElement::CalcTravel() {
    _SetLevel(_areaLevel);
    onUpdateInfo();
}

bool TravelElement::IsMaxLevel() const {
    return _areaLevel >= CSVDataManager::Instance().constantData().area_level_max;
}

Price TravelElement::UpgradePrice() const {
    // Levels cost gold alone. The material belongs to the opening, and only where the row names
    // one.
    if (IsOpen() || _areaTableData->need_material_id < 1) return {DefsValue::E_MoneyType::Gold, _upgradeFee};
    return {DefsValue::E_MoneyType::Gold, _upgradeFee, _areaTableData->need_material_id,
            _areaTableData->need_material_count};
}

int TravelElement::NeedRuby() const {
    auto row = CSVDataManager::Instance().GetTravelAreaRubyOpenData(GetAreaId());
    // A missing row and a negative number both become 0, which OpenTravel() takes as paying with
    // gold and material.
    return row ? std::max(row->need_ruby, 0) : 0;
}

// The highest level isn't considered here; callers that care ask IsMaxLevel() as well.
bool TravelElement::IsUpgradeAble() const { return IsView() && canPay(UpgradePrice()); }

Phrase TravelElement::LocalManagerName() const { return _areaTableData->local_manager_name; }

// States

void TravelElement::UpdateLockState(bool bPreAreaOpen) {
    // The fee is brought up to date even for an open area, but such an area never goes back to one
    // of the closed states.
    CalcUpgradeLevelFee();
    if (IsOpen()) return;
    _eState = bPreAreaOpen ? E_State::OpenAble : E_State::Lock;
    onUpdateInfo();
}

void TravelElement::Update(float elapsed) {
    // The timer runs only while the area is open, as the first test cuts off the addition.
    if (!IsOpen() || (_termTimer += elapsed) < float(_Term())) return;
    // Subtracting instead of zeroing keeps the rest: with a term of 10, a timer of 10.2 goes on
    // from 0.2. One call pays one term at most, so after a long frame the remaining ones follow in
    // the next calls.
    _termTimer -= float(_Term());
    MessageSender::Instance().MoneyAcquireEffect(DefsValue::E_MoneyType::Gold, _totalProduct,
                                                 GetTravelPosition() + Vec3{0, 1.5f, 0},
                                                 DefsColor::TRAVEL_AREA_ACQUIRE_COLOR);
    MoneyDataController::Instance()->AddGold(_totalProduct, true);
}

// What the player pays for

static void logOpenedByRuby(int areaId) {
    constexpr int first = 9;
    const auto& events = DefsValue::LogToken::AREA_OPEN_RUBY;
    // The list begins with area 9, so area 11 logs the third event; areas before it or past its
    // end log nothing.
    if (areaId >= first && areaId - first < int(events.size())) LogManager::SimpleEvent(events[size_t(areaId - first)]);
}

bool TravelElement::OpenTravel(int needRuby) {
    Price price = needRuby < 1 ? UpgradePrice() : Price{DefsValue::E_MoneyType::Ruby, needRuby};
    // The state is tested before pay(), because once that succeeds the price is gone.
    if (!IsOpenAble() || !pay(price)) return false;
    int id = GetAreaId();
    if (needRuby >= 1) logOpenedByRuby(id);

    _termTimer = 0;
    // State, then level, then message: the fee depends on the state, and the controller adds up
    // open areas only.
    _eState = E_State::Open;
    _SetLevel(1);
    onUpdateInfo();
    MessageSender::Instance().TravelOpen(id);
    LocalUserInfo::Instance()->SaveLocalTravelData(id, 1);
    QuestController::Instance()->UpdateQuest(E_QuestTermType::TravelAreaOpen, id);
    QuestController::Instance()->UpdateQuest(E_QuestTermType::TravelAreaOpenCount, 0);
    _GrantOpenRewards(price.amount);
    // Comes last, so that the update covers the opening, the quests and the rewards together.
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
    return true;
}

/// The counters follow when the player has seen the result.
void TravelElement::_GrantOpenRewards(const BigInteger& paid) const {
    std::vector<DataObject::LogUseItemData> lines{{.priceType = E_GetItemPrice::OpenTravel,
                                                   .priceId = GetAreaId(),
                                                   .priceIdStr = paid.toText(),
                                                   .priceCount = 1}};
    // All rewards of one opening share this key, which ties their log entries together.
    std::string key = Pebblestone::Util::GetRandomStringKey(5);
    for (const DefsValue::RewardInfo& reward : _listRewardInfo) {
        DefsFunc::GetRewardAcquire(reward, true);
        InventoryController::Instance()->SendGetItemLog(E_GetItemRoute::OpenTravel, reward, lines, key);
    }
}

bool TravelElement::UpgradeLevel() {
    // The payment is the last test, so nothing is taken from a closed area or one at its highest
    // level. It uses the fee of the current level, which _SetLevel() replaces right after.
    if (!IsOpen() || IsMaxLevel() || !pay(UpgradePrice())) return false;
    int id = GetAreaId();
    _SetLevel(_areaLevel + 1);
    MessageSender::Instance().TravelUpgradeLevel(id);
    LocalUserInfo::Instance()->SaveLocalTravelData(id, _areaLevel);
    QuestController::Instance()->UpdateQuest(E_QuestTermType::TravelAreaUpgrade, id);
    QuestController::Instance()->UpdateQuest(E_QuestTermType::TravelAreaUpgradeCount, 0);
    // The area may have no object in the world at the moment; the level counts all the same.
    if (auto area = GetTravelObject()) area->PlayLevelUpEffect();
    onUpdateInfo();
    return true;
}

// In the world

Ref<TravelArea> TravelElement::GetTravelObject() const {
    return TravelAreaController::Instance()->GetTravelArea(GetAreaId());
}

Vec3 TravelElement::GetTravelPosition() const {
    auto area = GetTravelObject();
    // Without an object this is the zero point, which Update() then uses for its gold effect.
    return area ? area->GetUIPosition() : Vec3{};
}

Vec3 TravelElement::GetTravelOpenPosition() const {
    auto area = GetTravelObject();
    return area ? area->GetUIOpenPosition() : Vec3{};
}
