/*
 * Plays the intro through its own camera and ends it by time, by skip or by the developers' skip.
 * All three go through _End, which gives the camera back and destroys the object. The ordinary
 * skip then brings up the title, while the other writes progress into the player's data and
 * restarts the game.
 */
#include "game/scenery/cutscenes/IntroCutScene.h"

#include "engine/math/Random.h"
#include "engine/motion/Sequence.h"
#include "game/camera/CameraManager.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelerData.h"
#include "game/economy/BaseCampController.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/loop/Main.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"

COMPONENT(IntroCutScene)

static constexpr int firstGuestEvent = 1;

void IntroCutScene::DoStartCutScene() {
    constexpr float skipFrom = 1, unskippedEnd = 8;
    CameraManager::Instance()->DoOnOffCineMachine(true, cineCam);
    introDirector->play();
    _endCutSceneSeq = sequence().wait(introDirector->length()).call(this, &IntroCutScene::_End);
    allSkipBtn->setShown(!Main::IsBuild(BuildType::Live));
    skipBtn->hide();
    GamePlayManager::Instance()->CallAfterDelay(skipFrom, {skipBtn.get(), &Object::show});
    // An intro of 30 s offers the button from 1 s to 22 s, as the last 8 s cannot be skipped.
    GamePlayManager::Instance()->CallAfterDelay(introDirector->length() - unskippedEnd, {skipBtn.get(), &Object::hide});
}

void IntroCutScene::_End() {
    introDirector->stop();
    // After a skip the timed end is still pending and would close the object again.
    _endCutSceneSeq.kill();
    CameraManager::Instance()->DoOnOffCineMachine(false);
    Close();
}

void IntroCutScene::Close() {
    object().hide();
    object().destroy();
}

static void showTitleOutOfTheBlack() {
    UIManager::Instance().ShowBlackScreen(false, 0.5f, 0, Ease::OutQuad);
    TravelAreaController::Instance()->StopPlayEventAni(firstGuestEvent);
    UIManager::Instance().Show(E_UIType::TitleUI);
}

void IntroCutScene::OnClickSkip() {
    // This destroys the object, so what follows relies on singletons and a free function, not on
    // its fields.
    _End();
    if (UIManager::Instance().IsOpen(E_UIType::TitleUI)) return;
    TravelAreaController& world = *TravelAreaController::Instance();
    Ref<Director> arrival = world.GetCurrentPlayEventAni(firstGuestEvent);
    // An arrival at 3 s waits 0.1 s for the title; one at 0.5 s, or one only started below, waits
    // 1 s.
    const float delay = arrival && arrival->time() > 1 ? 0.1f : 1;
    if (!arrival) world.DoEventAni(firstGuestEvent, false);
    UIManager::Instance().ShowBlackScreen(true, {}, true);
    GamePlayManager::Instance()->CallAfterDelay(delay, showTitleOutOfTheBlack);
}

void IntroCutScene::OnClickAllSkip() {
    // Checked here as well, so that hiding the button is not the only bar.
    if (Main::IsBuild(BuildType::Live)) return;
    _End();
    LocalUserInfo& player = *LocalUserInfo::Instance();
    for (int tutorial = 1; tutorial <= 28; tutorial++) player.ClearTutorial(tutorial);
    if (BaseCampController& camp = *BaseCampController::Instance(); camp.EnvLevel() < 1) {
        // Credits the hearts the level asks for before raising it.
        MoneyDataController::Instance()->AddHeart(camp.NeedHeart(), true);
        camp.LevelUpEnvLevel();
    }
    const auto& travelers = CSVDataManager::Instance().TravelerData();
    const CSVData::TravelerData& guest = *travelers.at(size_t(dice().range(1, std::min(93, int(travelers.size())))));
    player.SaveLocalTravelerData(guest.id, guest);
    for (int area : {1, 2}) player.SaveLocalTravelData(area, 1);
    player.OpenLandMark(2, 1);
    // Comes after all the saves, so that the restarted game can find them.
    Main::Instance().RestartGame(true);
}
