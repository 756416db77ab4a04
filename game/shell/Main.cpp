#include "game/shell/Main.h"

#include "game/framework/MessageManager.h"
#include "game/framework/scene/SceneManager.h"

COMPONENT(Main)

void Main::onStart() { Scene::SceneManager::Instance().ChangeScene(Scene::ContentsThemaType::Loading); }

void Main::RestartGame() {
    MessageManager::Instance().RemoveAllEvent();
    Scene::SceneManager::Instance().ChangeScene(Scene::ContentsThemaType::Empty);
}
