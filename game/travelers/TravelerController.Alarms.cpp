/*
 * Listens for changes in the game and passes them on as alarms, icons and fresh invitation lists.
 * _InitEvent ties messages to the checks, and each check works out the present state anew from the
 * saved records, the tables and the inventory, so it can be called at any time. The letter icons
 * go through one pair of methods: one puts an icon up, the other decides after a letter was read
 * whether it stays.
 */
#include "game/travelers/TravelerController.h"

#include "game/actors/BaseActor.h"
#include "game/camera/CameraManager.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/MaterialData.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/MessageSender.h"
#include "game/framework/messages/TravelMessages.h"
#include "game/framework/messages/TutorialMessages.h"
#include "game/items/InventoryController.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/Letters.h"
#include "game/travelers/icons/SpecialTravelerUI.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/TravelerParams.h"
#include "game/ui/params/WorldIconInfo.h"

// What the roster hears of, and what it tells the player is waiting.

using DefsValue::TutorialValue::TUTORIAL_HAPPY_LEVEL_UP_ID;
using Pebblestone::Actor::BaseActor;

void TravelerController::_InitEvent() {
    using enum eMESSAGE_CODE;
    // Drops the earlier listeners first, so that running this again doesn't make each message
    // arrive twice.
    _messages.StopListening();
    for (auto code : {TravelersChange, MaterialChange})
        _messages.Listen(code, this, &TravelerController::CheckHappyLevelAlarm);
    for (auto code : {BaseCampEnvLevelUp, MailGetReward})
        _messages.Listen(code, this, &TravelerController::UpdateInviteAbleList);
    for (auto code : {TravelOpen, LandMarkOpen, LandMarkLevelUp, BaseCampTalentLevelUp})
        _messages.Listen(code, this, &TravelerController::UpdateTravelerData);
    _messages.Listen(this, &TravelerController::_OnTutorialClear);
    _messages.Listen(this, &TravelerController::_OnTravelerHappinessLevelUp);
}

void TravelerController::_OnTutorialClear(const Message::TutorialClear& cleared) {
    // Until this tutorial is cleared CheckHappyLevelAlarm turns back at once, so its end has to
    // prompt a check.
    if (cleared.clearedTutorialId == TUTORIAL_HAPPY_LEVEL_UP_ID) CheckHappyLevelAlarm();
}

void TravelerController::_OnTravelerHappinessLevelUp(const Message::TravelerHappinessLevelUp& risen) {
    // The traveler may have no actor here, and then there is no head to put an icon over.
    if (auto actor = GetActor(risen.actorId)) CheckTravelerHappyLevelRewardIconShow(*actor);
}

// Happiness

static int savedHappinessLevel(int travelerId) {
    // Read from the record, not from an actor, so travelers without an actor count too. One
    // without a record counts as level 0.
    auto record = LocalUserInfo::Instance()->GetLocalTravelerData(travelerId);
    return record ? record->hlv : 0;
}

int TravelerController::GetAchieveSpecificHappyLevelTravelerCount(int checkLevel) const {
    // A level of 0 therefore counts every traveler of the player's own.
    return int(std::ranges::count_if(_ownIds, [&](int id) { return savedHappinessLevel(id) >= checkLevel; }));
}

int TravelerController::GetAchieveSpecificHappyLevelTravelerTotalLevel() const {
    int total = 0;
    for (int id : _ownIds) total += savedHappinessLevel(id);
    return total;
}

void TravelerController::CheckHappyLevelAlarm() {
    // Away from home neither message is sent, and the alarm stays as it was.
    if (!_isHome || !LocalUserInfo::Instance()->IsClearedTutorial(TUTORIAL_HAPPY_LEVEL_UP_ID)) return;
    auto nearest = CameraManager::Instance()->targetViewController->GetTargetViewLowHappyLevelTraver();
    nearest ? MessageSender::Instance().HappyLevelAlarmActive(nearest)
            : MessageSender::Instance().HappyLevelAlarmDeactive();
}

Asset<Sprite> TravelerController::GetGradeMarkImage(DefsValue::E_TravelerGrade grade) {
    return Asset<Sprite>::find(grade == DefsValue::E_TravelerGrade::Vip ? "lobby/Icn_Rating_Vip"
                                                                        : "lobby/Icn_Rating_normal");
}

bool TravelerController::EquipItem(BaseActor& actor) const {
    // Puts nothing on. It asks whether some slot that is open and still empty, which is id 0, has
    // an accessory that could go there.
    return std::ranges::any_of(actor.LocalData->accParts, [&](const DataObject::LocalTravelerAccData& slot) {
        return slot.open && slot.id == 0 &&
               InventoryController::Instance()->AccessoryHandler().IsEquippedToWearAccesrroy(slot.type, actor.actorId);
    });
}

Found<CSVData::MaterialData> TravelerController::GetTravelerMaterialAlarmItem(BaseActor& actor) const {
    constexpr int acorn = 10001; // nearly everybody has some
    // A traveler without happiness levels has no use for gifts, so none is pointed out.
    if (actor.TableData().Happy_Level_Max() == 0) return nullptr;
    Found<CSVData::MaterialData> best;
    for (int id : actor.TableData().wanted_material_id) {
        if (id == acorn || !InventoryController::Instance()->IsHaveItem(id)) continue;
        auto material = CSVDataManager::Instance().GetMaterialData(id);
        // Strictly more, so that of two equal items the one listed first wins. With 20, 50 and 50
        // points in the bag it is the second. If acorns are all that the player has, the answer is
        // null.
        if (!best || material->gain_happy_point > best->gain_happy_point) best = material;
    }
    return best;
}

// Over their heads

bool TravelerController::IsTravelerLetterAlarm(BaseActor& actor) const {
    // A traveler without levels is ruled out before its letters are looked at.
    return actor.TableData().Happy_Level_Max() != 0 && Letters::lastUnread(*actor.LocalData) > 0;
}

void TravelerController::CheckAllTravelerHappyLevelRewardIcon() {
    for (const auto& [id, actor] : travelerDic)
        if (IsTravelerLetterAlarm(*actor)) CheckTravelerHappyLevelRewardIconShow(*actor);
}

void TravelerController::CheckTravelerHappyLevelRewardIconShow(BaseActor& actor) {
    // Whether a letter waits is not asked here; that is up to the caller. A hidden traveler gets
    // no icon in either case.
    if (actor.LocalData->isHide) return;
    // The button keeps a reference to the actor, so the icon has to be gone before the actor is.
    auto openProfile = [&actor](Ref<WorldIconSlot>) {
        UIManager::Instance().Show(E_UIType::TravelerDetailUI, UI::UIParamBaseActor{.baseActor = &actor});
    };
    MessageSender::Instance().AddLetterRewardIconSlot(WorldIcon::E_IconType::LetterReward, actor.actorId,
                                                      {&actor, openProfile});
}

void TravelerController::CheckTravelerHappyLevelRewardIconRemove(BaseActor& actor) {
    // Reading one letter may leave others. With levels 2 and 3 unread, opening 3 puts the icon up
    // again for 2, and opening 2 then takes it away. For a hidden traveler it goes even if letters
    // wait.
    if (IsTravelerLetterAlarm(actor) && !actor.LocalData->isHide) return CheckTravelerHappyLevelRewardIconShow(actor);
    MessageSender::Instance().RemoveLetterRewardIconSlot(WorldIcon::E_IconType::LetterReward, actor.actorId);
}

void TravelerController::CheckSpecialTravelers() {
    auto crafter = GetActor(CSVDataManager::Instance().constantData().craft_traveler_id);
    // All three are needed, and nothing here waits for them. Whoever brings the crafter or the
    // player home has to call this again.
    if (auto buttons = SpecialTravelerUI::Instance(); buttons && crafter && _isHome)
        buttons->ShowSpecialTravelerUI(*crafter);
}
