#include "game/shell/LoadingScene.h"

#include "game/shell/GameScene.h"

COMPONENT(LoadingScene)

void LoadingScene::onStart() {
    ContentsScene::onStart();
    GameScene::Load();
}
