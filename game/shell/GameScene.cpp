/*
 * Opens the world's scene and brings the player from the loading screen into play. Load changes
 * the scene, and after a successful change the new scene is made the active one and the play
 * manager is told. OnSceneStart runs the setup as a routine spread over several frames, which ends
 * by closing the loading screen and showing either the title or the intro. StartGame comes after
 * that: it opens the lobby's screens first and then sets the game loop going.
 */
#include "game/shell/GameScene.h"

#include "engine/render/Camera.h"
#include "engine/ui/ScreenDrawing.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/camera/CameraManager.h"
#include "game/camera/GraphicManager.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/framework/MessageSender.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/loop/Main.h"
#include "game/framework/scene/SceneManager.h"
#include "game/framework/sound/BGMController.h"
#include "game/framework/sound/SoundManager.h"
#include "game/platform/LogManager.h"
#include "game/quests/beginner/BeginnerQuestController.h"
#include "game/scenery/cutscenes/IntroCutScene.h"
#include "game/shop/InAppManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/ScreenChange.h"
#include "game/ui/UIManager.h"

COMPONENT(GameScene)

using Scene::ContentsThemaType;

// Load calls this only when the change succeeded, so a failed one starts no music and tells the
// play manager nothing.
static void onLoaded() {
    scenes().setActive(enumName(ContentsThemaType::Game));
    GamePlayManager::Instance()->LoadEnd();
    SoundManager::Instance()->bgmController->StartBGM();
    if (UIManager::Instance().isChangeScreen()) UIManager::Instance().get<ScreenChange>()->Finish();
}

void GameScene::Load() {
    Scene::SceneManager::Instance().ChangeScene(ContentsThemaType::Game, [](bool loaded) {
        if (loaded) onLoaded();
    });
}

void GameScene::OnSceneStart() { _CoGameSceneInit(); }

/// Each step counts on what the one before has made having started; the controllers get two frames for that.
Routine GameScene::_CoGameSceneInit() {
    co_await nextFrame();
    co_await nextFrame();
    GamePlayManager& game = *GamePlayManager::Instance();
    game.Init();
    CameraManager::Instance()->SetBasicCloudPos();
    co_await nextFrame();
    co_await nextFrame();
    game.SyncGameData();
    Ref<Camera> camera = CameraManager::Instance()->mainCamera();
    camera->setEnabled(false); // it has its place now, but the loading screen still covers it
    co_await nextFrame();
    co_await nextFrame();
    GraphicManager::Instance().InfoInit();
    MessageSender::Instance().InitVisitingInfo();
    MessageSender::Instance().UpdateVisitingInfo();
    InteractiveObjectManager::Instance().PostInitialized();
    co_await nextFrame();
    // The camera goes on before _DoShowStartUI closes the loading screen, otherwise the world
    // would be uncovered with nothing to draw it.
    camera->setEnabled(true);
    _DoShowStartUI();
}

void GameScene::_DoShowStartUI() {
    UIManager::Instance().Close(E_UIType::BTSLoadingUI);
    LogManager::SimpleEvent(DefsValue::LogToken::GAMESTART);
    for (const char* lobby : {"MenuUI_20", "TopUI"}) // else its icons would come one after another
        screenDrawing().prepare(Asset<Template>::find(lobby)->prototype());
    // One cleared intro or the skip flag is enough for the title. A player with neither gets the
    // cutscene in its place.
    if (LocalUserInfo::Instance()->IsClearedTutorial(DefsValue::TutorialValue::TUTORIAL_INTRO_END_ID) ||
        Main::Instance().isTutorialSkip)
        UIManager::Instance().Show(E_UIType::TitleUI);
    else
        Asset<Template>::find("IntroCutScene")->make<IntroCutScene>().DoStartCutScene();
}

void GameScene::StartGame() {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    // The tutorial screen further down asks the same question the other way round: who knows the
    // camp gets the store, and who doesn't gets the tutorial, unless it is skipped.
    if (player.KnowsTheCamp()) InAppManager::Instance().InitStore();
    // The controller may be absent, and a quest is set only while the state is 1; with any other
    // value the lobby opens without this step.
    if (auto quests = BeginnerQuestController::Instance(); quests && player.BeginnerQuestInfo.state == 1)
        quests->SetQuest();

    for (E_UIType screen : {E_UIType::MenuUI, E_UIType::TopUI, E_UIType::UICameraEffect, E_UIType::TreasureGetUI})
        UIManager::Instance().Show(screen);
    if (!player.KnowsTheCamp() && !Main::Instance().isTutorialSkip) UIManager::Instance().Show(E_UIType::TutorialUI);

    GamePlayManager::Instance()->PlayGame();
    player.DoImmediatelyUpdateUserData();
    // Play has only just begun here, so the check of the reward icons is put off until a frame has
    // gone by. Without a traveler controller there is nothing to call.
    if (auto travelers = TravelerController::Instance())
        GamePlayManager::Instance()->CallAfterFrame(
            {travelers.get(), &TravelerController::CheckAllTravelerHappyLevelRewardIcon});
}
