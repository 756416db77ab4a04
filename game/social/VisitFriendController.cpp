/*
 * Swaps the world between the player's own island and that of another player. A voyage is a single
 * coroutine: it opens the loading screen, for a visit fetches and checks the other save before the
 * world is touched, and then lets _Rebuild run a list of steps, one a frame. _fetched hands the
 * island from the download to the voyage, _visited keeps it while it is shown, and _isBuilt tells
 * whether the steps ran through. A visit that fails while building ends with the home world being
 * loaded again.
 */
#include "game/social/VisitFriendController.h"

#include "engine/device/Log.h"
#include "engine/device/Window.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/data/rules/Versions.h"
#include "game/deco/DecoObjectController.h"
#include "game/economy/BaseCampController.h"
#include "game/economy/EnvironmentObjectController.h"
#include "game/economy/HappyObjectController.h"
#include "game/economy/LandmarkController.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/TravelAreaController.h"
#include "game/economy/screens/SkillStatusUI.h"
#include "game/economy/world/BaseCampObject.h"
#include "game/framework/MessageSender.h"
#include "game/framework/pool/InstancePoolManager.h"
#include "game/lobby/MenuUI.h"
#include "game/net/ServerAPI.h"
#include "game/net/records/Social_GetOtherUserInfoByTag.h"
#include "game/net/records/Social_GetUserTag.h"
#include "game/net/records/Social_UserTag.h"
#include "game/quests/QuestController.h"
#include "game/social/HealingPointController.h"
#include "game/social/SocialController.h"
#include "game/social/screens/SocialLoadingUI.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/records/CloudRecords.h"
#include "game/travelers/TravelerController.h"
#include "game/travelers/TravelerInviteController.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/CommonParams.h"

COMPONENT(VisitFriendController)

/// Old saves have the decorations in themselves; those of later ones are moved there.
struct VisitFriendController::Island : DataObject::CloudDataHelper {
    // Level 0 means the save brings no decorations of its own. _FetchIsland then looks for them in
    // the separate deco data, and _FriendSteps leaves out the camera change and the invited
    // travelers if there are none there either.
    bool isDecorated() const { return DecoObjectInventory.level > 0; }
};

static void refuseVisit(const char* key) { MessageSender::Instance().SocialManageMessage(key); }

// Takes a member function so that leaving home can remove the buttons and coming back can set them
// up again with the same search through the menu.
static void withSkillButtons(void (SkillStatusUI::*operation)()) {
    for (const auto& buttons : UIManager::Instance().menuUI->object().findAll<SkillStatusUI>()) (*buttons.*operation)();
}

// Belongs at the end of a step list, when the objects of the new world have been loaded.
static void wakeWorld() {
    MessageSender::Instance().InitVisitingInfo();
    MessageSender::Instance().UpdateVisitingInfo();
    InteractiveObjectManager::Instance().PostInitialized();
}

// A request during a running voyage is dropped, not queued. One made on a friend's island leads
// straight to the next island, without a stop at home.
void VisitFriendController::LoadFriend(int userIdx, const std::string& user_tag, const std::string& user_name) {
    if (!_voyage.running()) _voyage = _CoLoadFriendData(userIdx, user_tag, user_name);
}

void VisitFriendController::ReturnHome() {
    if (!_voyage.running() && _visited) _voyage = _CoLoadHomeData();
}

// Gives the first built copy with that id. Copies that are owned but not built are passed over,
// and at home the result is empty.
std::optional<Vec3> VisitFriendController::PlaceOf(int decoId) const {
    if (!_visited) return std::nullopt;
    for (const auto& copy : _visited->DecoObjectInventory.listObject)
        if (copy.id == decoId && copy.isBuild) return Vec3(copy.pos.x, copy.pos.y, copy.pos.z);
    return std::nullopt;
}

// The name is taken by value because the coroutine outlives the call that started it; a reference
// could dangle after the first wait.
Routine VisitFriendController::_OpenLoading(int userIdx, std::string name) {
    UIManager::Instance().Show(E_UIType::SocialLoadingUI, UI::UIParamSocialLoading{userIdx, name});
    _loading = UIManager::Instance().GetUI<SocialLoadingUI>(E_UIType::SocialLoadingUI);
    co_await until([this] { return !_loading->IsOpening(); });
}

// The result is _fetched, which is cleared first and set last, so it stays null however the
// download ends early. Nothing in the world changes here.
Routine VisitFriendController::_FetchIsland(std::string tag) {
    _fetched = nullptr;
    WAS::Object::Social_GetOtherUserInfoByTag forIsland;
    forIsland.other_tag = tag;
    Reply saves = co_await askServer(WAS::ServerAPI::SOCIAL_GET_OTHER_USER_INFO_BY_TAG, forIsland);
    if (!saves) co_return;
    if (saves["user"].isNone()) co_return refuseVisit("local_withdrawal_social_user_notice");
    std::string data = saves["user"]["udata"].text();
    if (data == "{}") co_return refuseVisit("local_social_visit_failed");

    WAS::Object::Social_GetUserTag forOwner;
    forOwner.tag = tag;
    Reply owner = co_await askServer(WAS::ServerAPI::SOCIAL_GET_USER_TAG, forOwner);
    if (!owner) co_return;
    if (owner["user_tag"].isNone()) co_return refuseVisit("local_withdrawal_social_user_notice");
    auto row = fromJson<WAS::Object::Social_UserTag>(owner["user_tag"]);
    // True means refusal. This comes before the save is converted, so the data of a refused
    // version is never read.
    if (DefsFunc::VersionCheck(row.ver)) co_return refuseVisit("local_social_check_ver");

    auto save = LocalUserInfo::ConvertLocalStringData(data);
    if (!save) co_return refuseVisit("local_social_visit_failed");
    auto island = std::make_shared<Island>(Island{std::move(*save)});
    // Used only if the save has no decorations itself. If this data can't be read, the visit goes
    // on with an undecorated island.
    auto decorations = DecoDataInfo::ConvertLocalStringData(saves["deco"]["deco_data"].text());
    if (!island->isDecorated() && decorations) {
        island->DecoObjectInventory = std::move(decorations->DecoObjectInventory);
        island->DecoInviteTraveler = std::move(decorations->DecoInviteTraveler);
    }
    // The shared record is brought up to date only after the checks are passed.
    _otherUserTag = SocialController::Instance()->UpdateSocialUserData(row);
    _fetched = island;
}

Routine VisitFriendController::_CoLoadFriendData(int userIdx, std::string tag, std::string name) {
    // Lives in the coroutine's frame, so the back key stays blocked across all waits until the
    // routine ends, whichever way it ends.
    Hold noBackKey = blockBackKey();
    co_await _OpenLoading(userIdx, name);
    co_await _FetchIsland(tag);
    // Up to here the old world still stands, so closing the loading screen is enough.
    if (!_fetched) co_return _loading->Close();

    // Must come before _FriendSteps, which reads _visited. Its steps refer to the island in place,
    // so _visited has to keep it until _Rebuild is done.
    _visited = std::exchange(_fetched, nullptr);
    // The player's own state is saved before their world is taken apart.
    LocalUserInfo::Instance()->SaveLocalData(true, 0);
    UIManager::Instance().CloseAllPopUp();
    for (E_UIType way : {E_UIType::GalleryUI, E_UIType::EventUI}) UIManager::Instance().Close(way);
    withSkillButtons(&SkillStatusUI::RemoveAll);
    HappyObjectController::Instance()->ReleaseAll();
    co_await _Rebuild(_FriendSteps());
    // The world may be half built now. Loading home clears it again from the first step. It is
    // awaited directly, since ReturnHome does nothing while this voyage is running.
    if (!_isBuilt) {
        co_await _CoLoadHomeData();
        co_return refuseVisit("local_social_visit_failed");
    }
    GamePlayManager::Instance()->SetPlayMode(GamePlayMode::VisitFriend);
    co_await nextFrame();
    _loading->Close();
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::VisitFriendIsland, 0);
}

Routine VisitFriendController::_CoLoadHomeData() {
    Hold noBackKey = blockBackKey();
    co_await _OpenLoading(LocalUserInfo::Instance()->User.user_idx, "");
    co_await _Rebuild(_HomeSteps());
    // Cleared only after the rebuild, so until then PlaceOf still answers for the friend's island.
    _visited = nullptr;
    GamePlayManager::Instance()->SetPlayMode(GamePlayMode::Normal);
    co_await nextFrame();
    _loading->Close();
}

// Takes the steps by value, so the list and its lambdas live in the coroutine's frame for as long
// as they are run.
Routine VisitFriendController::_Rebuild(Steps steps) {
    // These clearing steps go in front of either list. Unused assets are released last, once the
    // old objects have been given back and no longer need them.
    steps.insert(steps.begin(), {[] { InteractiveObjectManager::Instance().Reset(); },
                                 [] {
                                     TravelerInviteController::Instance()->ReturnInviteTraveler();
                                     TravelerController::Instance()->ReturnTraveler();
                                 },
                                 [] {}, // until they are gone
                                 [] {
                                     TravelAreaController::Instance()->ReturnTravelArea();
                                     LandmarkController::Instance()->ReturnLandmark();
                                     DecoObjectController::Instance()->ReturnDecoObject();
                                     InstancePoolManager::Instance().DespawnAll();
                                 },
                                 engine::releaseUnusedAssets});
    // Stays false if a step throws; the play mode then remains Empty, and the caller decides what
    // follows.
    _isBuilt = false;
    GamePlayManager::Instance()->SetPlayMode(GamePlayMode::Empty);
    for (size_t step = 0; step < steps.size(); step++) {
        // Waiting before each step spreads the work over frames, and it makes an empty step a
        // pause of one frame.
        co_await nextFrame();
        try {
            steps[step]();
        } catch (const std::exception& fault) {
            log(Level::Error, std::string("a world could not be built: ") + fault.what());
            co_return;
        }
        // A visit has 5 clearing steps and 9 of its own, so the first one done shows 1/14, about 7
        // percent. Without the casts the division would give 0 until the last step.
        _loading->UpdateLoading(float(step + 1) / float(steps.size()), 0.1f);
    }
    _isBuilt = true;
}

/// An island is as wide as any display.
static float islandFov() {
    constexpr float halfWidth = 0.19f; // at a distance of 1
    const Vec2 display = window().size();
    // The width seen is fixed, so a taller display gets a larger vertical angle: 1080 by 1920
    // gives about 0.65 radians, 1080 by 2400 about 0.80, before the conversion.
    return 2 * std::atan(halfWidth * display.y / display.x) / degrees;
}

VisitFriendController::Steps VisitFriendController::_FriendSteps() const {
    const Island& island = *_visited;
    return {[] {
                EnvironmentObjectController::Instance()->DisappearMiniWhale();
                EnvironmentObjectController::Instance()->DisappearBigWhale();
            },
            [&] { TravelAreaController::Instance()->LoadFriendTravelArea(island.Travel, true); },
            [&] {
                if (!island.isDecorated()) return;
                DecoObjectController::Instance()->ChangeCameraPosForDecoIsland(island.DecoObjectInventory.level,
                                                                               islandFov());
            },
            [&] { LandmarkController::Instance()->LoadFriendLandmark(island.Landmark); },
            [&] { DecoObjectController::Instance()->LoadFriendDecoObject(island.DecoObjectInventory, true); },
            [&] { TravelerController::Instance()->LoadFriendTraveler(false, island.Traveler); },
            [&] {
                // Invited travelers come with the decorations, while healing points are loaded for
                // an undecorated island too.
                if (island.isDecorated())
                    TravelerInviteController::Instance()->LoadFriendInviteTraveler(island.DecoInviteTraveler);
                HealingPointController::Instance()->LoadFriendHealingPoint(island.HealingPoint);
            },
            [] {}, // all that is new starts
            [&] {
                BaseCampController::Instance()->BaseCamp->ShowLevel(island.BaseCamp.envLevel);
                HappyObjectController::Instance()->ShowHappyProductObjects(
                    island.HappyProductObject.OpenedHeartObjectDataIdList);
                wakeWorld();
            }};
}

// Captures nothing, unlike the friend's list: the controllers load the player's own state, so no
// step depends on _visited.
VisitFriendController::Steps VisitFriendController::_HomeSteps() {
    return {[] { TravelAreaController::Instance()->LoadHomeTravelArea(true); },
            [] { LandmarkController::Instance()->LoadHomeLandmark(); },
            [] { DecoObjectController::Instance()->LoadHomeDecoObject(true); },
            [] { TravelerController::Instance()->LoadHomeTraveler(); },
            [] {
                TravelerInviteController::Instance()->LoadHomeInviteTraveler();
                HealingPointController::Instance()->LoadHomeHealingPoint();
            },
            [] {
                auto& gift = MoneyDataController::Instance()->giftGold;
                // Only a gift that can be collected now gets its icon in the rebuilt world.
                if (gift.RewardState() == MoneyTimeReward::E_RewardState::RewardAble) gift.SendAddWorldIconSlot();
            },
            [] {
                BaseCampController::Instance()->BaseCamp->ShowLevel(LocalUserInfo::Instance()->BaseCamp.envLevel);
                wakeWorld();
                // Brings back the buttons that _CoLoadFriendData removed on leaving; the next line
                // does so for the happy objects.
                withSkillButtons(&SkillStatusUI::Init);
                HappyObjectController::Instance()->InitHappyProductObjects();
            }};
}
