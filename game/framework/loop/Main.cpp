#include "game/framework/loop/Main.h"

#include "engine/device/Log.h"
#include "engine/device/Window.h"
#include "game/framework/scene/SceneManager.h"

COMPONENT(Main)

using Scene::ContentsThemaType;

void Main::onCreate() {
    Instance();                                                    // from now on IsBuild finds it
    setLogging(buildType != BuildType::Live || clocks().played()); // played scripts tell what failed
    if (hasWindow()) window().stayAwake(true);
}

void Main::onStart() { Scene::SceneManager::Instance().ChangeScene(ContentsThemaType::Loading); }
