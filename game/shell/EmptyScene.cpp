#include "game/shell/EmptyScene.h"

#include "engine/content/Asset.h"
#include "game/framework/scene/SceneManager.h"

COMPONENT(EmptyScene)

void EmptyScene::onStart() {
    ContentsScene::onStart();
    _CoResourceRelease();
}

Routine EmptyScene::_CoResourceRelease() {
    co_await nextFrame(); // by then the last world is buried
    releaseUnusedAssets();
    Scene::SceneManager::Instance().ChangeScene(Scene::ContentsThemaType::Loading);
}
