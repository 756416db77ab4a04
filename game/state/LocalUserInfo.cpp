/*
 * Ties the records of the player's state to named buckets on the device, and exchanges many of
 * them with the server. The constructor registers them; shared ones also get a pair of functions,
 * which GetCloudData and SetCloudData run through. A change queues its bucket, endFrame writes the
 * queue, and it sends a copy once _saveTimer is due. Whatever replaces the whole state, such as
 * another owner or the server's save, takes care of the decorations too, which DecoDataInfo holds
 * apart.
 */
#include "game/state/LocalUserInfo.h"

#include "engine/device/Device.h"
#include "engine/fields/Json.h"
#include "engine/store/Store.h"
#include "engine/store/StoreFile.h"
#include "game/framework/time/GameTimer.h"
#include "game/net/WASServerClient.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/SavedParts.h"
#include "game/state/records/CloudRecords.h"

COMPONENT(LocalUserInfo)

using DataObject::CloudDataHelper;

/// The buckets, in the order in which they are loaded.
LocalUserInfo::LocalUserInfo() {
    using Cloud = CloudDataHelper;
    // For records that stay out of the server's copy; share registers them here as well and then
    // adds the exchange.
    auto keep = [this](const char* name, auto& record, SaveBuckets::Repair repair = {}) {
        buckets_.add(name, record, std::move(repair));
    };
    auto share = [&](const char* name, auto& record, auto part, SaveBuckets::Repair repair = {}) {
        keep(name, record, std::move(repair));
        // Both functions refer to the record itself, so they work on its contents at the time of
        // the call.
        cloudParts_.push_back({name, [&record, part](Cloud& cloud) { cloud.*part = record; },
                               [&record, part](const Cloud& cloud) { record = cloud.*part; }});
    };

    share(USER, User, &Cloud::User);
    keep(USER_MONEY, UserMoney, [this] { _CheckUserDataValidity(); });
    share(LEDGER, Ledger, &Cloud::Ledger);
    keep(SavedParts::PARTS, SavedParts::Instance().Parts, [] { SavedParts::Instance()._TakeOldMarks(); });
    share(TRAVEL, Travel, &Cloud::Travel);
    share(HAPPYPRODUCTOBJECT, HappyProductObject, &Cloud::HappyProductObject);
    share(QUEST, Quest, &Cloud::Quest);
    share(ACHIEVEMENT, Achievement, &Cloud::Achievement);
    share(BASECAMP, BaseCamp, &Cloud::BaseCamp);
    share(TRAVELER, Traveler, &Cloud::Traveler, [this] { CheckFirstTraveler(); });
    share(LANDMARK, Landmark, &Cloud::Landmark);
    share(TUTORIAL, Tutorial, &Cloud::Tutorial);
    share(INVENTORY, Inventory, &Cloud::Inventory, [this] { CheckInventory(); });
    share(SHOP, Shop, &Cloud::Shop, [this] { InitPackageBuyItem(); });
    share(SHOP_RANDOM_BOX, ShopRandomBox, &Cloud::ShopRandomBox, [this] { FillEmptyRandomBoxes(); });
    keep(WANDERING, Wandering);
    share(ATTENDANCE, Attendance, &Cloud::Attendance);
    keep(INVENTORY_NEW_MARK, InventoryNewMark);
    share(BGM, Bgm, &Cloud::Bgm, [this] { BGMDataCheck(); });
    keep(DAILY_REQUEST_QUEST, DailyRequestQuest, [this] { CheckNormalTravelers(); });
    keep(DECO_INVENTORY_NEW_MARK, DecoInventoryNewMark);
    share(HEALING_POINT, HealingPoint, &Cloud::HealingPoint);
    share(MINIGAME, MiniGame, &Cloud::MiniGame);
    share(BEGINNER_QUEST, BeginnerQuestInfo, &Cloud::BeginnerQuestInfo, [this] { CheckBeginnerQuest(); });
    share(DREAMPICTURE, DreamPicture, &Cloud::DreamPicture, [this] { CheckDreamPicture(); });
    share(TOKENMISSION, TokenEventMissions, &Cloud::TokenEventMission);
    share(TOKENREWARD, TokenRewardDatas, &Cloud::TokenRewardDataList);
    share(EXPLORATION, ExplorationDatas, &Cloud::ExplorationDataList);
    share(TRAVELERDATA, TravelerDatas, &Cloud::TravelerExplorationDataList);
    share(CRAFT, Craft, &Cloud::Craft, [this] { CheckCraftData(); });
    share(COSTUME_CRAFT, CostumeCraft, &Cloud::CostumeCraft, [this] { SetCostumeCraftInfoData(); });
}

void LocalUserInfo::onCreate() { beforeSaving().add(this, &LocalUserInfo::endFrame); }
void LocalUserInfo::onDestroy() {
    // Otherwise the next saving would call an object that is gone.
    beforeSaving().remove(this, &LocalUserInfo::endFrame);
    SingletonMB::onDestroy();
}

// On this device

bool LocalUserInfo::LoadUserInfoInit() {
    // USER_MONEY and the parts are not in cloudParts_, yet their loss counts too. Damage to
    // WANDERING, for one, asks for nothing.
    auto isOnServer = [this](std::string_view bucket) {
        return bucket == USER_MONEY || bucket == SavedParts::PARTS ||
               std::ranges::count(cloudParts_, bucket, &CloudPart::bucket) > 0;
    };
    if (std::ranges::any_of(buckets_.load(), isOnServer)) AskForServerCopy();
    return true;
}

void LocalUserInfo::AddSaveList(std::string_view dataType, bool immediatelySave) {
    buckets_.queue(dataType);
    if (immediatelySave) DoImmediatelyUpdateUserData();
}

void LocalUserInfo::SaveAllData() { buckets_.writeAll(); }
void LocalUserInfo::DeleteData(std::string_view Type) { buckets_.remove(Type); }

void LocalUserInfo::DeleteAll() { buckets_.removeAll(); }

/// Whatever is noted most often tells what time it was. Ends that were set before lie less far ahead.
void LocalUserInfo::FollowClock() {
    constexpr double usual = 600, longest = 3600;
    constexpr const char* doubtedUntil = "clockIsDoubtedUntil"; // also when the game is killed and started again
    double now = GameTimer::Instance().CurrentTime();
    // With now at 10000 and a last update at 17200, ahead is 7200. Moments after 13600, halfway,
    // go back by 7200, so that the update lands on 10000.
    double ahead = std::max({User.lastUpdate, User.lastSaveServerTime, User.lastAttendanceTime}) - now;
    const double doubt = std::max(ahead, store().real(doubtedUntil) - now); // a clock may begin anew at each start
    // Doubt left from an earlier jump is not shortened by a smaller new one, but an hour is the
    // limit: 7200 seconds ahead give 3600.
    if (ahead >= usual) store().set(doubtedUntil, now + std::min(doubt, longest));
    // Stays true without a new jump for as long as the stored moment lies ahead.
    hasClockGoneBack_ = now < store().real(doubtedUntil);
    if (ahead < usual) return;
    const double season = Ledger.seasonStart; // says which one it is
    buckets_.moveBack(now + ahead / 2, ahead);
    Ledger.seasonStart = season;
    if (auto decorations = DecoDataInfo::Instance()) decorations->MoveBack(now + ahead / 2, ahead);
}

void LocalUserInfo::BeginAnew() {
    DecoDataInfo& decorations = *DecoDataInfo::Instance();
    DeleteAll();
    DeleteEventData();
    DeletePersonalEventData();
    LoadUserInfoInit();
    decorations.DeleteAll();
    // Comes after LoadUserInfoInit, which loads the parts: a mark that the decorations await the
    // server would be overwritten by it. ChangeOwner keeps the same order.
    decorations.LoadDecoInfoInit();
}

void LocalUserInfo::LocalDataReset() {
    // Must come before the closing, after which nothing queued would be written.
    buckets_.writeQueued();
    buckets_.close();
    User = {.uuid = device().id(), .deviceModel = device().model(), .deviceName = device().name()};
}

bool LocalUserInfo::ChangeOwner(const std::string& from, const std::string& to) {
    auto shelfOf = [](const std::string& owner) { return "IslandOf_" + owner + "/"; };
    // Asked before the moves below, which take the keys off this shelf.
    const bool isKnown = settings().hasAny(shelfOf(to));
    if (from.empty() && !isKnown) return false;
    const bool hasAgreed = isTerms(); // whoever has begun this start
    // The store must be complete before it is moved, or the island would wait without its latest
    // changes.
    SaveAllData();
    // Each key gets the owner's shelf as its prefix: "x" of owner "a" becomes "IslandOf_a/x". What
    // was nobody's is dropped, since a known island is about to take its place.
    from.empty() ? store().clear() : store().move("", settings(), shelfOf(from));
    settings().move(shelfOf(to), store(), "");
    setTerms(hasAgreed);
    DeleteEventData();
    DeletePersonalEventData();
    LoadUserInfoInit();
    DecoDataInfo::Instance()->LoadDecoInfoInit();
    return isKnown;
}

/// In time for what the frame writes.
void LocalUserInfo::endFrame() {
    buckets_.writeQueued();
    double now = clocks().real();
    // The first frame starts the count, so that a start alone does not send a copy at once.
    if (!_saveTimer) _saveTimer = now;
    WASServerClient& server = WASServerClient::Instance();
    // While packets are waiting the timer is left alone, so a copy that is due goes out as soon as
    // the queue is empty.
    if (!buckets_.loaded() || now - *_saveTimer < SEVER_SAVE_DEALY || server.IsPacketQueue()) return;
    _saveTimer = now;
    auto sent = [this, now](bool isSaved) {
        constexpr double pause = 15;
        // Sent at 1000 and failed, the timer becomes 715, and the next try is due at 1015 instead
        // of 1300. The minimum keeps a request for an immediate copy that came in meanwhile.
        if (!isSaved) _saveTimer = std::min(*_saveTimer, now + pause - SEVER_SAVE_DEALY);
    };
    server.UpdateUserInfo({this, sent});
}

// On the server

void LocalUserInfo::DoImmediatelyUpdateUserData() { _saveTimer = -SEVER_SAVE_DEALY; }

CloudDataHelper LocalUserInfo::GetCloudData() const {
    CloudDataHelper copy;
    for (const CloudPart& part : cloudParts_) part.give(copy);
    // Must follow the loop, which has just put the whole User into the copy.
    copy.User.takeAccountOf({});
    return copy;
}
std::string LocalUserInfo::GetLocalStringData() const { return toJson(GetCloudData()); }

void LocalUserInfo::SetCloudData(const CloudDataHelper& cloudData) {
    // Kept aside because the loop overwrites User, account included.
    DataObject::User own = User;
    for (const CloudPart& part : cloudParts_) part.take(cloudData);
    User.takeAccountOf(own);
    GoOnFrom(Ledger.NameOfCopy());
    DailyRequestQuest = {}; // the server keeps these apart
    // Once all parts are in, and before SaveAllData, so that the device stores the repaired
    // records.
    buckets_.repair();
    // Must be empty before TakeThoseOfSave: if the decorations still counted as unsent, it would
    // upload them instead of clearing them.
    SavedParts::Instance().Parts = {};
    SaveAllData();
    if (auto decorations = DecoDataInfo::Instance()) decorations->TakeThoseOfSave();
}
void LocalUserInfo::SetLocalStringData(const std::string& strData) {
    if (auto cloudData = CloudDataHelper::Read(strData)) SetCloudData(*cloudData);
}

std::optional<CloudDataHelper> LocalUserInfo::ConvertLocalStringData(const std::string& strData) {
    auto visited = CloudDataHelper::Read(strData);
    if (visited) visited->Distrust();
    return visited;
}
