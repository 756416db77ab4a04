/*
 * Runs a skill that uses itself whenever its pause is over. Execute marks it usable by the
 * server's time, waits until the money counters are on screen, and counts down one second before
 * UseSkill. That finds the owner's place on screen, grants the reward there, records the time of
 * use for landmarks and travelers, and starts the next pause. SetCanUseSkill tells the rest of the
 * game when the skill becomes ready or is spent.
 */
#include "game/economy/SkillElement_Active.h"

#include "game/actors/BaseActor.h"
#include "game/camera/CameraManager.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/data/tables/MaterialData.h"
#include "game/economy/LandmarkController.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/SkillController.h"
#include "game/economy/world/LandmarkObject.h"
#include "game/framework/MessageSender.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/InventoryController.h"
#include "game/items/screens/TreasureGetUI.h"
#include "game/lobby/TopUI.h"
#include "game/rewards/Rewards.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/UIManager.h"

using DefsValue::E_RewardType;
using DefsValue::E_SkillOwner;
using DefsValue::RewardInfo;

// Only the skills of travelers get the shorter pause: 600 seconds at a factor of 0.75 become 450.
double SkillElement_Active::_Pause() const {
    if (skillOwner != E_SkillOwner::Actor) return cooltime();
    return float(cooltime()) * SkillController::ValueOf(DefsValue::E_SkillEffectType::DecreaseAllVipSkillCoolTime);
}

double SkillElement_Active::RemainTime() const { return _endCooltime - GameTimer::Instance().CurrentTime(); }

// Works out the end of the pause from the last use: used at 1000 with a pause of 600, it is ready
// after 1600. Without server time the readiness is left alone, and Execute settles it later.
void SkillElement_Active::Init(double lastUseSkillTime) {
    _endCooltime = lastUseSkillTime + _Pause();
    // A countdown from before would otherwise use the skill regardless of the new pause.
    _secondsUntilUse.reset();
    if (GameTimer::Instance().IsSyncTimeServer()) SetCanUseSkill(RemainTime() < 0);
}

// Sets the flag directly, so no message goes out. A late call to UseSkill then stops at its own
// check.
void SkillElement_Active::Remove() {
    _bUseAble = false;
    _secondsUntilUse.reset();
}

void SkillElement_Active::SetCanUseSkill(bool canUse) {
    // Stores the new value and leaves if it is the same as the old, so Execute can call this
    // repeatedly and a message goes out only on a change.
    if (std::exchange(_bUseAble, canUse) == canUse) return;
    MessageSender& sender = MessageSender::Instance();
    // This needs the skill to be held by a shared_ptr, as MakeSkillElement creates it.
    canUse ? sender.ActiveUseSkill(shared_from_this()) : sender.DeactiveUseSkill(shared_from_this());
}

static bool areCountersSeen() {
    Ref<TopUI> top = UIManager::Instance().topUI;
    return top && top->object().active() && top->IsShowMoneyGroup();
}

void SkillElement_Active::Execute(float elapsed) {
    // Once the countdown runs, nothing else is looked at, so hiding the counters again does not
    // stop it.
    if (_secondsUntilUse) {
        if ((*_secondsUntilUse -= elapsed) <= 0) UseSkill();
        return;
    }
    if (!GameTimer::Instance().IsSyncTimeServer()) return;
    if (RemainTime() < 0) SetCanUseSkill(true);
    // With steps of 0.4 seconds the countdown goes 0.6, 0.2, -0.2, and the skill is used on the
    // third step.
    if (_bUseAble && areCountersSeen()) _secondsUntilUse = 1;
}

// Null when the traveler or landmark has no object at the moment, and for packages, which have no
// place in the world.
Ref<Object> SkillElement_Active::OwnerObject() const {
    if (skillOwner == E_SkillOwner::Actor) {
        auto traveler = TravelerController::Instance()->GetActor(ownerId);
        return traveler ? &traveler->object() : nullptr;
    }
    auto landmarks = LandmarkController::Instance();
    if (skillOwner != E_SkillOwner::LandMark || !landmarks->IsAcquireLandmark(ownerId)) return nullptr;
    auto landmark = landmarks->GetLandmarkObject(ownerId);
    return landmark ? landmark->landmarkCenter : nullptr;
}

void SkillElement_Active::UseSkill() {
    // Cleared before the owner is looked for. If there is none, the skill stays usable and Execute
    // starts another countdown, so it is tried again.
    _secondsUntilUse.reset();
    Ref<Object> owner = OwnerObject();
    // A package may go on without an object; its reward then starts from the world's origin as
    // seen on screen.
    if (!owner && skillOwner != E_SkillOwner::ShopPackage) return;
    Vec3 onScreen = CameraManager::Instance()->mainCamera()->toScreen(owner ? owner->transform().position() : Vec3{});
    UseSkill({onScreen.x, onScreen.y, 0});
}

void SkillElement_Active::UseSkill(Vec3 position) {
    if (!_bUseAble) return;
    RewardInfo reward = _Grant(position);
    double now = GameTimer::Instance().CurrentTime();
    // The time of use is stored by owner; for a package nothing is stored here.
    if (skillOwner == E_SkillOwner::LandMark) LocalUserInfo::Instance()->UseSkillLandMark(ownerId, now);
    if (skillOwner == E_SkillOwner::Actor) LocalUserInfo::Instance()->UseSkillTraveler(ownerId, now);
    // The pause is asked for anew, so a changed factor counts from this use on.
    _endCooltime = now + _Pause();
    SetCanUseSkill(false);
    // An effect without a reward writes no log entry, but its pause has already begun.
    if (reward.RewardType == E_RewardType::None) return;
    InventoryController::Instance()->SendGetItemLog(
        E_GetItemRoute::Skill, reward,
        {{.priceType = E_GetItemPrice::Skill, .priceId = ownerId, .priceCount = skillId}}, "0");
}

// What it brings. Each answers the line for the item log.

template <class Amount> static RewardInfo flyMoney(E_RewardType type, const Amount& amount, Vec3 from) {
    MessageSender::Instance().MoneyAcquireIconEffect(DefsFunc::GetRewardToMoneyType(type), amount, from, 5, false, true,
                                                     false);
    return DefsFunc::CreateRewardInfo(type, 0, amount);
}

// Shows the flight and builds the log line; the callers have already put the item into the
// inventory. An unknown id gives an empty answer and so no log entry.
static RewardInfo flyItem(int id, int count, Vec3 from) {
    auto item = InventoryController::Instance()->GetItem(id);
    if (!item) return {};
    if (auto flights = TreasureGetUI::Instance()) flights->FlyTreasureItem(*item, count, from);
    return DefsFunc::CreateRewardInfo(E_RewardType::Item, id, count);
}

static RewardInfo findMaterial(int id, int count, Vec3 from) {
    // The drawn id replaces -1 before anything else, so the same item is added, shown and logged.
    if (id == -1) id = CSVDataManager::Instance().GetRandomMaterialData(true)->id;
    InventoryController::Instance()->AddItem(id, count, true);
    return flyItem(id, count, from);
}

// Draws by grade: what _Grant passes here from acquireId is not an item id.
static RewardInfo findAccessory(int grade, int count, Vec3 from) {
    int id = CSVDataManager::Instance().GetRandomAccessoryId(grade);
    InventoryController::Instance()->AddAccessoryItem(id, count, false);
    return flyItem(id, 1, from);
}

// Hands the position to the inventory instead of calling flyItem.
static RewardInfo findRecipe(Vec3 from) {
    int id = CSVDataManager::Instance().GetRandomRecipeData(true)->id;
    InventoryController::Instance()->AddRecipeItem(id, 1, from, true, true);
    return DefsFunc::CreateRewardInfo(E_RewardType::Recipe, id, 1);
}

RewardInfo SkillElement_Active::_Grant(Vec3 position) const {
    MoneyDataController& money = *MoneyDataController::Instance();
    // Cut to a whole number, 2.9 to 2. Heart boosting takes the uncut value instead.
    int count = int(effectValue);
    switch (effectType) {
        using enum DefsValue::E_SkillEffectType;
    case HeartBoosting:
        money.HeartBoosting.StartBoosting(effectValue);
        return {.RewardType = E_RewardType::HeartBoosting};
    // For gold and hearts the count is seconds of production: at 50 gold a second, 60 brings 3000,
    // without the gift's bonuses. For the ruby and dia cases below it is the amount itself.
    case GetGold: return flyMoney(E_RewardType::Gold, money.giftGold.GetGoldValueBySkill(count), position);
    case GetHeart: return flyMoney(E_RewardType::Heart, money.GetBaseHeartProduct() * count, position);
    case GetRuby: return flyMoney(E_RewardType::Ruby, count, position);
    case GetDia: return flyMoney(E_RewardType::Dia, count, position);
    case GetMaterial:
    case GetMaterialReduceCoolTime:
    case GetMiniGameCoin:
    case GetHairBall: return findMaterial(acquireId, count, position);
    case GetRecipe: return findRecipe(position);
    case GetAccessory: return findAccessory(acquireId, count, position);
    // Effects that are not granted on use end here with an empty answer.
    default: return {};
    }
}
