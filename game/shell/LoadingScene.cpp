#include "game/shell/LoadingScene.h"

#include "game/framework/localization/Localization.h"
#include "game/shell/Bootstrap.h"
#include "game/shell/GameScene.h"

COMPONENT(LoadingScene)

void LoadingScene::onStart() {
    ContentsScene::onStart();
    Localization::Instance().Init(); // the loading screen has a tip for the player
    bootstrap->Init(&GameScene::Load);
}
