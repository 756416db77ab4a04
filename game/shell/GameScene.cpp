#include "game/shell/GameScene.h"

#include "engine/nav/Navigation.h"
#include "game/framework/scene/SceneManager.h"
#include "game/framework/sound/BGMController.h"
#include "game/framework/sound/SoundManager.h"
#include "game/shell/GamePlayManager.h"

COMPONENT(GameScene)

using Scene::ContentsThemaType;

void GameScene::Load() {
    Scene::SceneManager::Instance().ChangeScene(ContentsThemaType::Game, [](bool loaded) {
        if (!loaded) return;
        scenes().setActive(enumName(ContentsThemaType::Game));
        GamePlayManager::Instance()->LoadEnd();
        SoundManager::Instance()->bgmController->StartBGM();
    });
}

void GameScene::OnSceneStart() {
    navigation().refresh();
    navigation().finish();
}
