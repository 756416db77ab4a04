/*
 * Makes a content scene that has started the current one of the SceneManager.
 */
#include "game/framework/scene/ContentsScene.h"

#include "game/framework/scene/SceneManager.h"

COMPONENT(ContentsScene)

void ContentsScene::_RegistCurrentScene() { Scene::SceneManager::Instance().SetCurrentContentsScene(*this); }
