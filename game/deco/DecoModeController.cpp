/*
 * Switches between normal play and decorating by taking the world down behind a loading screen and
 * loading the other set of areas, landmarks and decorations. Each direction is a coroutine held in
 * _transition, and a new request is ignored while one runs. Both go through _ReturnResource, which
 * has to finish before anything is loaded again. The play mode is Empty in between, and the mode
 * change is announced only once the new world is loaded. ShowArea then decides which area is real
 * and which is a preview, using the areas that entering left in _areaDic.
 */
#include "game/deco/DecoModeController.h"

#include "engine/nav/Navigation.h"
#include "engine/nav/WalkableGround.h"
#include "engine/physics/MeshCollider.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/camera/CameraManager.h"
#include "game/camera/CameraMoveController.h"
#include "game/camera/DecoModeCamera.h"
#include "game/data/DefsLayer.h"
#include "game/deco/DecoObjectController.h"
#include "game/economy/EnvironmentObjectController.h"
#include "game/economy/HappyObjectController.h"
#include "game/economy/LandmarkController.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/TravelAreaController.h"
#include "game/economy/screens/SkillStatusUI.h"
#include "game/framework/MessageSender.h"
#include "game/framework/pool/InstancePoolManager.h"
#include "game/lobby/MenuUI.h"
#include "game/scenery/TravelArea.h"
#include "game/scenery/TravelPlace.h"
#include "game/social/HealingPointController.h"
#include "game/social/SocialController.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/travelers/TravelerInviteController.h"
#include "game/tutorial/TutorialGate.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/DecoParams.h"

COMPONENT(DecoModeController)

static void coverWorld(bool isEntering) {
    UIManager::Instance().Show(E_UIType::DecoLoadingUI, UI::UIParamDecoLoading{isEntering});
}

// Only asks whether the opening is over, so coverWorld has to come first.
static bool isWorldCovered() { return !UIManager::Instance().GetUI(E_UIType::DecoLoadingUI)->IsOpening(); }

// There

void DecoModeController::EnterDecoMode(const Callback<void()>& enterAction, const UI::UIParam& decoModeUIParam) {
    if (_transition.running() || !DecoObjectController::Instance()->IsCustomOpen()) return;
    const GamePlayMode mode = GamePlayManager::Instance()->PlayMode();
    // The mode was read before the routine starts, so a call that began in Normal returns at the
    // next check and doesn't run the action a second time.
    if (mode == GamePlayMode::Normal) _transition = _EnterDecoMode(enterAction, decoModeUIParam);
    if (mode != GamePlayMode::DecoObject) return;
    // A parameter of another kind still opens the screen, with default data. Without a parameter
    // no message is sent, and only the action runs.
    if (auto wanted = decoModeUIParam.as<UI::DecoMakingUIData>(); decoModeUIParam)
        MessageSender::Instance().DecoMakingPopOpen(
            std::make_shared<UI::DecoMakingUIData>(wanted ? *wanted : UI::DecoMakingUIData()));
    enterAction();
}

// Takes its parameters by value: the routine goes on for many frames after the caller's references
// may be gone.
Routine DecoModeController::_EnterDecoMode(Callback<void()> enterAction, UI::UIParam decoModeUIParam) {
    // Both live in the coroutine's frame, so they last across every wait until the routine ends.
    Hold backKey = blockBackKey(), touches = blockTouches();
    coverWorld(true);
    co_await until(isWorldCovered);

    GamePlayManager& game = *GamePlayManager::Instance();
    UIManager& screens = UIManager::Instance();
    screens.CloseAllPopUp();
    screens.menuUI->OnClickCloseMainMenu(false);
    CameraManager& cameras = *CameraManager::Instance();
    cameras.targetViewController->ForceStop();
    cameras.AllStopCameraMove();
    cameras.ChangeCamera(CameraStateType::DecoMode);
    LocalUserInfo::Instance()->SaveLocalData(true, 0);
    // In Empty mode neither EnterDecoMode nor ExitDecoMode finds the mode it starts from.
    game.SetPlayMode(GamePlayMode::Empty);
    screens.menuUI->skillStatusUI->RemoveAll();
    HappyObjectController::Instance()->ReleaseAll();
    co_await _ReturnResource();

    EnvironmentObjectController::Instance()->DisappearMiniWhale();
    EnvironmentObjectController::Instance()->DestroyBigWhale();
    TravelAreaController& areas = *TravelAreaController::Instance();
    // Filled anew on each entry. ShowArea accepts only ids found here, and 0.
    _areaDic = areas.LoadDecoModeTravelArea(LocalUserInfo::Instance()->Travel);
    // They all start hidden, so that ShowArea has to show just the one that is chosen.
    for (const auto& [id, area] : _areaDic) area->travelPlace()->object().hide();
    areas.SetForDecoMode();
    LandmarkController::Instance()->LoadDecoLandmark();
    DecoObjectController::Instance()->LoadDecoModeDecoObject();
    co_await gameSeconds(0.12); // the areas have settled by then

    MessageSender::Instance().GameModeChange(GamePlayMode::DecoObject);
    // The selected id is still -1 here, so area 0 counts as a change and nothing has to be hidden
    // first. The camera was switched to DecoMode above, which this call relies on.
    ShowArea(0, true, true);
    game.SetPlayMode(GamePlayMode::DecoObject, decoModeUIParam);
    co_await nextFrame();
    enterAction();
    screens.Close(E_UIType::DecoLoadingUI);
    co_await nextFrame();
    CheckTutorial();
}

// Used in both directions. Travelers go first and get a frame before the areas, landmarks and
// decorations they move among are returned.
Routine DecoModeController::_ReturnResource() {
    InteractiveObjectManager::Instance().Reset();
    TravelerInviteController::Instance()->ReturnInviteTraveler();
    TravelerController::Instance()->ReturnTraveler();
    co_await nextFrame();
    TravelAreaController::Instance()->ReturnTravelArea();
    LandmarkController::Instance()->ReturnLandmark();
    DecoObjectController::Instance()->ReturnDecoObject();
    InstancePoolManager::Instance().DespawnAll();
    TravelAreaController::Instance()->ReturnFromDecoMode();
    co_await nextFrame();
}

// And back

void DecoModeController::ExitDecoMode(const Callback<void()>& then) {
    // Leaving needs the finished mode: during either transition, or in normal play, the call is
    // dropped and its callback never runs.
    if (!_transition.running() && GamePlayManager::Instance()->PlayMode() == GamePlayMode::DecoObject)
        _transition = _ExitDecoMode(then);
}

Routine DecoModeController::_ExitDecoMode(Callback<void()> then) {
    Hold backKey = blockBackKey(), touches = blockTouches();
    coverWorld(false);
    co_await until(isWorldCovered);

    GamePlayManager& game = *GamePlayManager::Instance();
    CameraManager& cameras = *CameraManager::Instance();
    // The selection is given up while its body still exists, since unselecting changes that body's
    // layer and height.
    DecoObjectController::Instance()->UnSelectDecoObject(false);
    // Without this the next entry's ShowArea(0) could take area 0 for the one already shown and
    // return at once.
    _currentSelectedAreaId = -1;
    game.SetPlayMode(GamePlayMode::Empty);
    co_await _ReturnResource();
    _LoadHome();
    co_await nextFrame();

    MessageSender::Instance().InitVisitingInfo();
    MessageSender::Instance().UpdateVisitingInfo();
    InteractiveObjectManager::Instance().PostInitialized();
    UIManager& screens = UIManager::Instance();
    screens.menuUI->skillStatusUI->Init();
    HappyObjectController::Instance()->InitHappyProductObjects();
    game.SetPlayMode(GamePlayMode::Normal);
    const CameraMoveData view = cameras.Home();
    cameras.ChangeCamera(CameraStateType::Normal, view);
    cameras.CurrentCamera()->Show(view);
    co_await nextFrame();

    screens.Close(E_UIType::DecoLoadingUI);
    co_await gameSeconds(then ? 0.9 : 0.1); // what follows may hide the lobby, which must have come first
    SocialController::Instance()->CheckOpenContent();
    CheckTutorial();
    then();
}

// Areas come before the decorations and travelers that belong on them. The mode is announced last,
// when listeners can find the home world complete.
void DecoModeController::_LoadHome() {
    TravelAreaController::Instance()->LoadHomeTravelArea(false);
    LandmarkController::Instance()->LoadHomeLandmark();
    DecoObjectController::Instance()->LoadHomeDecoObject(false);
    DecoObjectController::Instance()->ResetStartPosition();
    TravelerController::Instance()->LoadHomeTraveler();
    TravelerInviteController::Instance()->LoadHomeInviteTraveler();
    HealingPointController::Instance()->LoadHomeHealingPoint();
    if (auto& gift = MoneyDataController::Instance()->giftGold;
        gift.RewardState() == MoneyTimeReward::E_RewardState::RewardAble)
        gift.SendAddWorldIconSlot();
    MessageSender::Instance().GameModeChange(GamePlayMode::Normal);
}

// The area that is decorated

void DecoModeController::ShowArea(int selectAreaId, bool showCamMove, bool isTeleport) {
    // Area 0 has no entry in _areaDic and is let through by its number. An unknown id leaves the
    // present area as it is.
    if (selectAreaId == _currentSelectedAreaId || (selectAreaId != 0 && !_areaDic.contains(selectAreaId))) return;
    // The old area turns back into a preview before the new one is shown. On the first call after
    // entering there is none, as the id is -1.
    if (_currentSelectedAreaId >= 0) _SetShown(_currentSelectedAreaId, false);
    _currentSelectedAreaId = selectAreaId;
    _SetShown(selectAreaId, true);
    navigation().finish(); // whatever is taken up at once fits where one can walk by now
    if (showCamMove) CameraManager::Instance()->get<DecoModeCamera>()->SetNextAreaCamInfo(selectAreaId, isTeleport);

    DecoObjectController& decorations = *DecoObjectController::Instance();
    if (selectAreaId == 0) {
        // New decorations start from a point in the shown area, so this has to follow every change
        // of area.
        decorations.ResetStartPosition();
    } else {
        const TravelPlace& place = *_areaDic[selectAreaId]->travelPlace();
        decorations.ChangeStartPosition(place.startPosition + place.clearing);
    }
    onAreaChange();
}

/// And whatever its template lays on that layer: a quay, but no bridge. Only decorating asks for it, so it may stay.
static void letRaysMeetTheLand(const TravelPlace& place) {
    // The first ground is moved to the layer in any case, so a place needs at least one. Further
    // grounds count only if their template already put them there. The collider is added once, and
    // a later visit finds it.
    const int layer = layerNamed(DefsLayer::DecoGround);
    const auto grounds = place.object().findAll<WalkableGround>();
    grounds.at(0)->object().setLayer(layer);
    for (const Ref<WalkableGround>& ground : grounds)
        if (ground->object().layer() == layer && !ground->get<MeshCollider>()) ground->object().add<MeshCollider>();
}

void DecoModeController::_SetShown(int areaId, bool isShown) {
    // Area 0 is handled by the decorations' controller, which takes the opposite flag: true when
    // the area is left, false when it is shown.
    if (areaId == 0) return DecoObjectController::Instance()->ShowPlacesForDecoMode(!isShown);
    TravelPlace& place = *_areaDic[areaId]->travelPlace();
    place.object().setShown(isShown);
    if (isShown) letRaysMeetTheLand(place);
    // The preview is the reverse of the real place, so one of the two stands there at a time.
    TravelAreaController::Instance()->SetActiveTravelAreaPreview(areaId, !isShown);
}
