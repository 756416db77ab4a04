/*
 * Runs cut-scenes side by side, with one Playing entry for each director. _Start takes over
 * camera, screens and back key, a timed sequence parks the game's camera at the cut-scene's view,
 * and _End gives things back and calls endAction. Screens and camera are shared, so both are
 * decided by looking at the whole list: they return only when no remaining entry claims them.
 */
#include "game/scenery/cutscenes/CutSceneController.h"

#include "engine/motion/Sequence.h"
#include "engine/motion/timeline/CameraTrack.h"
#include "game/camera/CameraManager.h"
#include "game/camera/TouchManager.h"
#include "game/data/definitions/DefsString.h"
#include "game/scenery/cutscenes/CineCamFollowMainCam.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"

COMPONENT(CutSceneController)

static CameraMoveData viewOf(const Camera& camera) {
    return {camera.transform().position(), camera.transform().angles(), camera.fieldOfView};
}

bool CutSceneController::HasCamera(const Director& director) {
    return bool(director.object().child(DefsString::TimeLineTrackStr::cameraRig));
}

// Follows the chain from rig to track to target. A missing link leaves camera empty, and the later
// camera steps are then skipped.
void CutSceneController::_SetCineCamData(Playing& scene) {
    Ref<Object> tracks = scene.director->object().child(DefsString::TimeLineTrackStr::cameraRig);
    Ref<CameraTrack> track = tracks ? tracks->find<CameraTrack>() : nullptr;
    scene.camera = track && track->target ? track->target->get<Camera>() : nullptr;
    if (!scene.camera) return;
    scene.follow = scene.camera->object().parent()->find<CineCamFollowMainCam>();
    if (scene.follow) scene.follow->SetCamera(*CameraManager::Instance()->mainCamera());
}

// The pointer goes into the vector, so it holds only until an entry is added or erased.
CutSceneController::Playing* CutSceneController::_Find(Ref<Director> director) {
    auto found = std::ranges::find(_currentPlayInfo, director, &Playing::director);
    return found == _currentPlayInfo.end() ? nullptr : &*found;
}

/// As long as any of those that play wants them gone. They fade, so that nothing that was just tapped vanishes under
/// the finger.
void CutSceneController::_ShowOrHideScreens() {
    constexpr float seconds = 0.2f;
    const bool shown = std::ranges::none_of(_currentPlayInfo, &Playing::closeUI);
    UIManager& screens = UIManager::Instance();
    // Killed first, or an earlier fade-out could still hide the screens after they were asked
    // back.
    _fading.kill();
    // Made visible before fading in, but hidden only after fading out, so that both fades can be
    // seen.
    if (shown) screens.VisibleUI(true);
    screens.canvasGroup->setTouchable(shown);
    _fading = fade(screens.canvasGroup, shown ? 1 : 0, seconds).ease(Ease::InQuad);
    if (!shown) _fading.then([] { UIManager::Instance().VisibleUI(false); });
}

CutSceneController::Playing& CutSceneController::_Start(Director& director, bool closeUI, Callback<void()> endAction) {
    director.object().show();
    // A director that is already playing keeps its entry and the endAction it came with.
    if (!_Find(&director)) _currentPlayInfo.push_back({&director, std::move(endAction)});
    Playing& scene = *_Find(&director);
    // The old sequence would otherwise end the new run too early.
    scene.endCutSceneSeq.kill();

    CameraManager& cameras = *CameraManager::Instance();
    cameras.AllStopCameraMove();
    _SetCineCamData(scene);
    // Set before _ShowOrHideScreens, which reads it from the list.
    scene.closeUI = closeUI;
    _ShowOrHideScreens();
    if (closeUI) scene.backKey = blockBackKey();
    if (scene.camera) cameras.DoOnOffCineMachine(true, scene.camera);
    director.stop();
    director.play();
    return scene;
}

void CutSceneController::StartTimeLineCutScene(Director& cutSceneDirector, bool closeUI, bool openPlace,
                                               Callback<void()> endAction) {
    Ref<Director> director = &cutSceneDirector;
    // A timeline of 10 s parks the game's camera at 5 s, while the cut-scene's still covers it,
    // and ends at 10 s.
    _Start(*director, closeUI, std::move(endAction)).endCutSceneSeq =
        sequence()
            .callAt(director->length() / 2, this, [=, this] { _WaitAtCineCam(director, openPlace); })
            .callAt(director->length(), this, [=, this] { _End(director); });
}

void CutSceneController::StartTimeLineCutSceneByTraveler(Director& cutSceneDirector, Callback<void()> endAction) {
    Ref<Director> director = &cutSceneDirector;
    _Start(*director, true, std::move(endAction)).endCutSceneSeq =
        sequence().wait(director->length()).call(this, [=, this] {
            // Has to come before _End, which removes the entry that this looks up.
            _WaitAtCineCam(director, false);
            _End(director);
        });
}

void CutSceneController::_WaitAtCineCam(Ref<Director> director, bool openPlace) {
    const Playing* scene = _Find(director);
    if (!scene || !scene->camera) return;
    CameraManager& cameras = *CameraManager::Instance();
    if (scene->follow) scene->follow->ChangeCineCamFov();
    if (openPlace) cameras.UpdateCameraDataByOpenPlace();
    cameras.ChangeCamera(CameraStateType::OnlyShow, viewOf(*scene->camera));
}

/// What another cut-scene still holds stays with that one.
void CutSceneController::_End(Ref<Director> director) {
    Playing* found = _Find(director);
    if (!found) return;
    // Moved out before the erase, which would destroy the callback and camera still needed below.
    // With the entry gone, a second _End for this director returns early.
    Playing scene = std::move(*found);
    _currentPlayInfo.erase(_currentPlayInfo.begin() + (found - _currentPlayInfo.data()));
    scene.endCutSceneSeq.kill();
    scene.backKey = {};

    // Comes after the erase, so this scene's closeUI no longer counts.
    _ShowOrHideScreens();
    if (scene.camera && std::ranges::none_of(_currentPlayInfo, [](auto& other) { return bool(other.camera); })) {
        CameraManager& cameras = *CameraManager::Instance();
        // The parked view may date from half way, so it is brought up to the timeline's last one
        // before the switch. In any other state the game's camera is left as it is.
        if (cameras.CurrentCamera()->cameraStateType() == CameraStateType::OnlyShow)
            cameras.CurrentCamera()->SetCameraData(viewOf(*scene.camera));
        cameras.DoOnOffCineMachine(false);
    }
    if (director) director->object().hide();
    // Comes last, when the list is settled, so the callback may start another cut-scene.
    scene.endAction();
}

/// Nobody waits for a skipped one in order to send the camera on, so the player has it again.
void CutSceneController::StopTimeLineCutSceneBySkipInfo(Director& director) {
    const Playing* scene = _Find(&director);
    if (!scene) return;
    // Leaves OnlyShow before _End, which would otherwise set the camera to the cut-scene's view.
    if (scene->camera) CameraManager::Instance()->ChangeCamera(CameraStateType::Normal);
    _End(&director);
}

/// Screens and touches outlive the world.
void CutSceneController::onDestroy() {
    // Stops the fade before alpha is set, or it could go on changing the screens.
    _fading.kill();
    if (UIManager::CheckInstance()) {
        if (IsPlaying()) UIManager::Instance().VisibleUI(true);
        UIManager::Instance().canvasGroup->setAlpha(1);
    }
    if (IsPlaying() && TouchManager::CheckInstance()) TouchManager::Instance()->SetTouchOnOffByCineMachine(false);
    GameController::onDestroy();
}
