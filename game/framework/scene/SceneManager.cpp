/*
 * Changes content scenes one at a time through a single routine. ChangeScene() leaves the request
 * in _next, and coChange() takes it, closes the current scene and loads the other in slices spread
 * over frames. A started scene reports through SetCurrentContentsScene(), which is how the next
 * change knows what to close.
 */
#include "game/framework/scene/SceneManager.h"

#include "engine/device/Log.h"
#include "game/framework/scene/ContentsScene.h"

namespace Scene {

COMPONENT(SceneManager)

void SceneManager::ChangeScene(ContentsThemaType type, Done changeDone) {
    if (type == ContentsThemaType::MAX) {
        log(Level::Error, "there is no content scene to change to");
        return changeDone(false);
    }
    if (auto replaced = std::exchange(_next, Change{type, std::move(changeDone)})) replaced->done(false);
    if (!_change.running()) _change = coChange();
}

Routine SceneManager::coChange() {
    while (_next) {
        // Emptying _next first leaves it free for a request made during the load, which the loop
        // then takes up.
        Change change = *std::exchange(_next, std::nullopt);
        co_await nextFrame();
        if (_currentContentScene) scenes().close(_currentContentScene->SceneName());
        _loading.emplace(enumName(change.type));
        while (!_loading->done()) {
            LoadForAWhile();
            co_await nextFrame();
        }
        _loading.reset();
        change.done(true);
    }
}

/// Frames pass meanwhile, but no more than it takes to keep the player company. A played script sees every step.
void SceneManager::LoadForAWhile() {
    // At least one step is taken, then more for up to 0.03 seconds.
    double end = clocks().real() + 0.03;
    do _loading->step();
    while (!_loading->done() && !clocks().played() && clocks().real() < end);
}

void SceneManager::SetCurrentContentsScene(ContentsScene& scene) {
    _currentContentScene = &scene;
    scene.OnSceneStart();
}

ContentsThemaType SceneManager::CurrentSceneType() const {
    return _currentContentScene ? _currentContentScene->Type() : ContentsThemaType::MAX;
}

} // namespace Scene
