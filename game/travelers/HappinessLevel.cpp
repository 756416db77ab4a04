/*
 * Turns gifts of items into points, levels and drops for one traveler. GiftMaterial leads the way:
 * it checks the gift, starts the rest, adds points, draws for drops, plays a reaction, saves, and
 * then takes the items out of the inventory. Level, points and the progress towards a hairball
 * live in the player's record, while the rests and the joy counter live in this object. Init has
 * to come first, since both the table row and the record are found through the actor.
 */
#include "game/travelers/HappinessLevel.h"

#include "engine/math/Random.h"
#include "game/actors/BaseActor.h"
#include "game/camera/CameraManager.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/HappyLevelData.h"
#include "game/data/tables/MaterialData.h"
#include "game/data/tables/TravelerData.h"
#include "game/economy/SkillController.h"
#include "game/events/EventController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/localization/Phrase.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/InventoryController.h"
#include "game/items/screens/TreasureGetUI.h"
#include "game/platform/LogManager.h"
#include "game/quests/QuestController.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/UIManager.h"

#include <fmt/format.h>

using DefsValue::E_SkillEffectType;

const CSVData::TravelerData& HappinessLevel::_Row() const { return _baseActor->TableData(); }

// Null without a player or without a record. The questions below then answer 0 or false, but
// _AddPoint, LevelUp and _CreateHairBall use the record unchecked and rely on IsGiftable having
// found one.
Found<DataObject::LocalTravelerData> HappinessLevel::_Record() const {
    auto player = LocalUserInfo::Instance();
    return player ? player->GetLocalTravelerData(_Row().id) : nullptr;
}

// Questions

int HappinessLevel::GetHappinessLevel() const { return _Record() ? _Record()->hlv : 0; }
int HappinessLevel::GetExp() const { return _Record() ? _Record()->hexp : 0; }
// A traveler whose highest level is 0 counts as full from the start, so that _AddPoint gives it
// nothing.
bool HappinessLevel::IsMaxLevel() const { return GetHappinessLevel() >= _Row().Happy_Level_Max(); }

bool HappinessLevel::HasLevels() const {
    return _Row().Happy_Level_Max() > 0 &&
           LocalUserInfo::Instance()->IsClearedTutorial(DefsValue::TutorialValue::TUTORIAL_OPEN_TREASURE_BOX_END_ID);
}

int HappinessLevel::GetRemainExp() const {
    auto level = CSVDataManager::Instance().GetHappyLevelData(GetHappinessLevel());
    // A level without a row in the table needs 0 points, and a record that already holds more than
    // the level asks for doesn't go below 0.
    return level ? std::max(level->exp_for_next_level - GetExp(), 0) : 0;
}

bool HappinessLevel::IsLevelUpPossible() const {
    if (!_Record() || IsMaxLevel() || _Record()->isHide) return false;
    // Wide, so that a large stack times its points can't overflow. The skill that scales points in
    // _AddPoint is not counted in.
    int64_t points = 0;
    for (int id : _Row().wanted_material_id)
        points += int64_t(InventoryController::Instance()->GetItemCount(id)) *
                  CSVDataManager::Instance().GetMaterialData(id)->gain_happy_point;
    return points >= GetRemainExp();
}

double HappinessLevel::RemainCoolTime() const { return _giftCooltimeEnd - GameTimer::Instance().CurrentTime(); }
double HappinessLevel::EffectRemainCoolTime() const { return _effectCooltimeEnd - GameTimer::Instance().CurrentTime(); }
double HappinessLevel::FillValueRemainCoolTime() const {
    // Runs from 1 down to 0: with 90 seconds left of 120 it is 0.75. The length is set together
    // with the end of the rest, so it isn't 0 while time remains.
    return RemainCoolTime() > 0 ? RemainCoolTime() / _giftCooltime : 0;
}

bool HappinessLevel::IsGiftable(int materialId, int count) const {
    auto material = CSVDataManager::Instance().GetMaterialData(materialId);
    if (!material || !_Record() || count < 1 || InventoryController::Instance()->GetItemCount(materialId) < count)
        return false;
    // The rest holds back those items that have a cooltime themselves; the others can be given
    // during it.
    return material->gift_cooltime == 0 || RemainCoolTime() <= 0;
}

// A gift

void HappinessLevel::GiftMaterial(int materialId, int count, Callback<void()> giftAction,
                                  Callback<void(int)> hairballAction) {
    if (!IsGiftable(materialId, count)) return;
    giftAction();
    const CSVData::MaterialData& material = *CSVDataManager::Instance().GetMaterialData(materialId);
    if (material.gift_cooltime != 0) {
        _giftCooltime = material.gift_cooltime;
        _giftCooltimeEnd = GameTimer::Instance().CurrentTime() + _giftCooltime;
    }
    // Read before the points are added, because this very gift may reach the highest level and its
    // points must still be reported. A gift to a traveler that was full before reports 0.
    const bool wasMax = IsMaxLevel();
    // The plain points, without the skill. _AddPoint scales its own copy, while the drops and the
    // message go by this number.
    const int points = count * material.gain_happy_point;
    _AddPoint(points);
    _CreateHairBall(points, hairballAction);
    _AddEventMaterialItem(points);
    _PlayReaction(material);
    // LevelUp may have saved already, but the points left over and the hairball progress are
    // written after that.
    LocalUserInfo::Instance()->SaveTravelerData(false);
    InventoryController::Instance()->RemoveMaterialItem(materialId, count);
    MessageSender::Instance().TravelerHappinessGiftMaterial(_Row().id, wasMax ? 0 : points);
}

void HappinessLevel::_AddPoint(int points) {
    // The fraction is cut off: 15 points at a scale of 1.1 add 16.
    points = int(float(points) * SkillController::ValueOf(E_SkillEffectType::Increase_Happy_Point));
    // Stands before the check for the highest level, so that gifts to a full traveler still count
    // for the quest.
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::IncreaseHappyLevelPoint, points, 0);
    if (IsMaxLevel()) return;
    DataObject::LocalTravelerData& record = *_Record();
    record.hexp += points;
    // One gift can climb several levels, and the surplus carries over. With 30 points held, 100
    // added and levels that need 50, 60 and 70, it rises twice and keeps 20. At the highest level
    // the loop ends and the rest stays in hexp.
    while (!IsMaxLevel()) {
        auto level = CSVDataManager::Instance().GetHappyLevelData(record.hlv);
        if (!level || record.hexp < level->exp_for_next_level) return;
        record.hexp -= level->exp_for_next_level;
        // Raised before LevelUp, which reads the new level to open the slot and to count the
        // total.
        record.hlv++;
        LevelUp();
    }
}

static void logHappiness(int allLevels) {
    const auto& steps = DefsValue::LogToken::HAPPY_LEVEL_LEVEL_UP;
    // The first token belongs to a total of 1, the last to a total equal to their number. Totals
    // outside that are not logged.
    if (allLevels >= 1 && allLevels <= int(steps.size())) LogManager::SimpleEvent(steps[size_t(allLevels - 1)]);
}

void HappinessLevel::LevelUp() {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    player.Traveler.HappyAccumulationLevel++;
    for (auto slot : {AttachPivotType::Head, AttachPivotType::Neck, AttachPivotType::Back, AttachPivotType::Eye,
                      AttachPivotType::Custom1}) {
        // Equality is enough because _AddPoint calls this once for each level gained. The first
        // slot in this order that unlocks at the level is opened, and the search ends there.
        if (_Row().GetUnlockLevel(slot) != GetHappinessLevel()) continue;
        _Record()->OpenAcc(slot);
        break;
    }
    player.SaveTravelerData(false);
    player.DoImmediatelyUpdateUserData();

    float bonus = CSVDataManager::Instance().constantData().happiness_bonus_scale_by_happiness_level;
    UIManager::Instance().OpenPowerUP("Money_gold", "local_powerup_gold", Phrase::percent(bonus), false);
    MessageSender::Instance().TravelerHappinessLevelUp(_Row().id);
    using enum DefsQuest::E_QuestTermType;
    for (auto term : {MoreHappyLevel1, MoreHappyLevel2, MoreHappyLevel3, HappyLevel})
        QuestController::Instance()->UpdateQuest(term, 0);
    logHappiness(TravelerController::Instance()->GetAchieveSpecificHappyLevelTravelerTotalLevel());
}

// What a happy traveler drops

static float hairballChance() {
    return CSVDataManager::Instance().constantData().hairball_drop_rate *
           SkillController::ValueOf(E_SkillEffectType::Increase_Hairball_Drop_Rate);
}

void HappinessLevel::_CreateHairBall(int points, const Callback<void(int)>& hairballAction) {
    const CSVData::ConstantData& constants = CSVDataManager::Instance().constantData();
    // A reference into the record, so that what is left below one term waits for the next gift.
    // With a term of 100 and 250 gathered there are two draws, and 50 remain.
    int &gathered = _Record()->hdropPt, hits = 0;
    gathered += points;
    // A term of 0 or less would keep this loop from ending, hence the check.
    for (const int term = constants.hairball_drop_term; term > 0 && gathered >= term; gathered -= term)
        hits += dice().range(0.f, 1.f) <= hairballChance();
    if (hits == 0) return;
    InventoryController::Instance()->AddMaterialItem(constants.hairball_drop_material_id, hits, true);
    hairballAction(hits);
    _baseActor->ShowDoubleHeartEffect();
}

/// Once, however many draws hit.
void HappinessLevel::_AddEventMaterialItem(int points) {
    // Whole division: a term of 100 gives one draw for each 50 points, so a gift of 120 has two.
    // Nothing is carried over to the next gift, and a term below 2 gives no draws instead of
    // dividing by 0.
    const int term = CSVDataManager::Instance().constantData().hairball_drop_term / 2;
    bool isHit = false;
    for (int draws = term > 0 ? points / term : 0; draws > 0 && !isHit; draws--)
        isHit = int(hairballChance() * 100) >= dice().range(0, 101);
    if (!isHit) return;
    Vec3 seen = CameraManager::Instance()->mainCamera()->toScreen(_baseActor->transform().position());
    const float beside = TreasureGetUI::Beside(seen);
    for (MaterialElement& material :
         EventController::Instance()->GetEventPlayRewardMaterial(Event_Play_Reward_Type::HappyLevelUp)) {
        // The flight is mere show. Without that screen the items still reach the inventory below.
        if (auto flights = TreasureGetUI::Instance()) flights->FlyTreasureItem(material, seen);
        seen.x += beside;
        material.UpdateNewMark();
        InventoryController::Instance()->AddMaterialItem(material, false);
    }
}

void HappinessLevel::_PlayReaction(const CSVData::MaterialData& material) {
    constexpr int joy = 100, rest = 5;
    // Such a gift is answered by feeding, and adds nothing towards the hearts.
    if (material.gift_cooltime != 0) return _baseActor->StartFeedMaterial(material.id);
    _effectTermValue += material.gain_happy_point;
    // Points go on gathering while the effect rests, so the first gift after it may show the
    // hearts at once. Four gifts of 30 make 120 and pass 100; the counter then restarts at 0, and
    // the 20 above are dropped.
    if (_effectTermValue < joy || EffectRemainCoolTime() > 0) return;
    _effectTermValue = 0;
    _effectCooltimeEnd = GameTimer::Instance().CurrentTime() + rest;
    _baseActor->ShowDoubleHeartEffect();
}
