/*
 * Keeps the camp's level and talents at run time, derives from the tables what the next level
 * takes, and refreshes two alarms whenever that may have changed. Init reads the saved level,
 * builds the talents and subscribes to messages; Release undoes the subscriptions and the talents.
 * Raising the camp runs from payment through the new table values to the save, and only then to
 * messages and quests. The static talent lookups let other code ask for a value without holding
 * the controller.
 */
#include "game/economy/BaseCampController.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/EnvironmentLevelData.h"
#include "game/economy/Formulas.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/platform/LogManager.h"
#include "game/quests/QuestController.h"
#include "game/rewards/Price.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(BaseCampController)

/// Only the first few levels have an event.
template <class Events> static void logLevel(const Events& events, int level) {
    // Level 1 is at index 0: with five events, level 5 is logged, while 0 and 6 pass without one.
    if (level >= 1 && level <= int(events.size())) LogManager::SimpleEvent(events[size_t(level - 1)]);
}

void BaseCampController::Init() {
    CSVDataManager& tables = CSVDataManager::Instance();
    _envLevel = LocalUserInfo::Instance()->BaseCamp.envLevel;
    // A type that is already there is skipped, as GetTalentElement would find only the first of
    // two.
    for (const auto* info : tables.BaseCampTalentInfo())
        if (tables.IsExistTalentData(info->talent_type) && !GetTalentElement(info->talent_type))
            _talents.emplace_back().Init(*info);
    _UpdateEnvLevelData();

    using enum eMESSAGE_CODE;
    // CanLevelUp depends on hearts and on the open areas, so both messages lead to a fresh check.
    for (auto code : {ChangeHeart, TravelObjectAppear})
        _messages.Listen(code, this, &BaseCampController::_UpdateBaseCampAlarm);
    for (auto code : {ChangeRuby, ChangeTicket}) _messages.Listen(code, this, &BaseCampController::_UpdateTalentAlarm);
    _messages.Listen(BaseCampTalentLevelUp, this, &BaseCampController::_OnTalentLevelUp);
}

void BaseCampController::SyncData() {
    _UpdateBaseCampAlarm();
    _UpdateTalentAlarm();
}

void BaseCampController::Release() {
    // Listening ends first, so that no message reaches a talent list that is being emptied.
    _messages.StopListening();
    BaseCamp = nullptr;
    _talents.clear();
}

// The camp

void BaseCampController::_UpdateEnvLevelData() {
    CSVDataManager& tables = CSVDataManager::Instance();
    // Without a row for this level the last row stands in and the camp counts as finished, while
    // the bonus still follows the real level. The table must have at least one row.
    auto own = tables.GetEnvironmentLevelData(_envLevel);
    const CSVData::EnvironmentLevelData& row = own ? *own : *tables.EnvironmentLevelData().back();
    bool hasNext = own && tables.GetEnvironmentLevelData(_envLevel + 1);
    _needHeart = BigInteger(row.need_heart_for_next_level);
    _conditionTravelAreaId = row.area_id;
    _productBonusGold = Formulas::campBonus(_envLevel);
    if (!hasNext || !tables.GetTravelAreaData(row.area_id)) _bMaxLevel = true;
}

bool BaseCampController::IsOpenTravelArea() const {
    // Areas are compared by id: if area 5 is required, a last open id of 4 fails, and 5 or more
    // will do.
    return TravelAreaController::Instance()->LastOpenId() >= _conditionTravelAreaId;
}

bool BaseCampController::CanLevelUp() const {
    return !_bMaxLevel && IsOpenTravelArea() && canPay({DefsValue::E_MoneyType::Heart, _needHeart});
}

bool BaseCampController::LevelUpEnvLevel() {
    // Only the payment can stop the raise here. The highest level and the required area are
    // checked in CanLevelUp, so a caller that cares about them asks there first.
    if (!pay({DefsValue::E_MoneyType::Heart, _needHeart})) return false;
    logLevel(DefsValue::LogToken::ENVIRONMENT_LEVEL_UP, ++_envLevel);
    // Has to follow the increment and precede the alarm, which compares the player's hearts with
    // the new price.
    _UpdateEnvLevelData();
    _UpdateBaseCampAlarm();
    // Saved before the message goes out, so that listeners who read the save find the new level.
    LocalUserInfo::Instance()->SaveBaseCampData(LocalUserInfo::Instance()->BaseCamp.tier, _envLevel);
    MessageSender::Instance().BaseCampEnvLevelUp();
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::EnvironmentLevel, 0);
    _UpdateTalentAlarm();
    return true;
}

void BaseCampController::_UpdateBaseCampAlarm() {
    if (auto game = GamePlayManager::Instance())
        game->GameAlarmController().UpdateAlarm(E_AlarmType::BaseCamp, CanLevelUp(), E_AlarmActiveInfo::Red);
}

// Talents

Found<TalentElement> BaseCampController::GetTalentElement(Talent type) {
    // The result points into the deque and is good until Release clears it.
    auto found = std::ranges::find(_talents, type, &TalentElement::TalentType);
    return found == _talents.end() ? nullptr : &*found;
}

double BaseCampController::TalentValue(Talent type) {
    auto camp = Instance();
    Found<TalentElement> talent = camp ? camp->GetTalentElement(type) : nullptr;
    return talent ? talent->Value() : 0;
}

double BaseCampController::TalentFactor(Talent type) {
    // A value of 0 would wipe out the product it is used in, so it becomes 1; 0.9 stays 0.9.
    double value = TalentValue(type);
    return value == 0 ? 1 : value;
}

void BaseCampController::TalentLevelUp(int id, int levelUp) {
    int most = CSVDataManager::Instance().constantData().talent_max_Level;
    for (TalentElement& talent : _talents)
        if ((id == -1 || id == int(talent.TalentType())) && talent.BonusLevel() < most) talent.BonusLevelUp(levelUp);
}

void BaseCampController::_OnTalentLevelUp() {
    _UpdateTalentAlarm();
    // The event follows the sum over all talents: levels 1, 0 and 2 log the third one.
    int levels = 0;
    for (const TalentElement& talent : _talents) levels += talent.TotalLevel();
    logLevel(DefsValue::LogToken::TALENT_LEVEL_UP, levels);
}

void BaseCampController::_UpdateTalentAlarm() {
    int count = int(std::ranges::count_if(_talents, &TalentElement::IsUpgradeAble));
    if (auto game = GamePlayManager::Instance())
        game->GameAlarmController().UpdateAlarm(E_AlarmType::Talent, count, E_AlarmActiveInfo::Red);
}
