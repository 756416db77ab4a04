/*
 * Reports itself to the scene manager as the current scene on start.
 */
#include "game/shell/ContentsScene.h"

#include "game/framework/scene/SceneManager.h"

COMPONENT(ContentsScene)

void ContentsScene::onStart() { Scene::SceneManager::Instance().SetCurrentContentsScene(*this); }
