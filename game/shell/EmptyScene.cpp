#include "game/shell/EmptyScene.h"

#include "engine/content/Asset.h"
#include "game/framework/scene/SceneManager.h"
#include "game/shell/GameScene.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"

COMPONENT(EmptyScene)

void EmptyScene::onStart() {
    ContentsScene::onStart();
    _CoResourceRelease();
}

Routine EmptyScene::_CoResourceRelease() {
    co_await nextFrame(); // by then the last world is buried
    releaseUnusedAssets();
    if (UIManager::Instance().isChangeScreen())
        co_return GameScene::Load(); // the player is logged in, and all is loaded
    LocalUserInfo::Instance()->LocalDataReset();
    Scene::SceneManager::Instance().ChangeScene(Scene::ContentsThemaType::Loading);
}
