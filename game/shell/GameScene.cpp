#include "game/shell/GameScene.h"

#include "engine/nav/Navigation.h"
#include "game/framework/scene/SceneManager.h"

COMPONENT(GameScene)

using Scene::ContentsThemaType;

void GameScene::Load() {
    Scene::SceneManager::Instance().ChangeScene(ContentsThemaType::Game, [](bool loaded) {
        if (loaded) scenes().setActive(enumName(ContentsThemaType::Game));
    });
}

void GameScene::OnSceneStart() {
    navigation().refresh();
    navigation().finish();
}
