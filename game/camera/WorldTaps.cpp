/*
 * Finds what lies under a pixel by a ray from the main camera, and acts when the finger lifts from
 * the object it pressed. Press has to come first, since Release compares against what it stored.
 */
#include "game/camera/WorldTaps.h"

#include "game/camera/CameraManager.h"
#include "game/camera/Tappable.h"

WorldTaps::Below WorldTaps::_Find(Vec2 pixel) {
    auto game = GamePlayManager::Instance();
    auto cameras = CameraManager::Instance();
    if (!game || !cameras || !game->IsGamePlay()) return {};
    const Ray ray = cameras->mainCamera()->rayAt(pixel);
    // The first kind of the current mode that is hit wins, even if a later kind has something
    // nearer.
    for (const Tappable* kind : Tappable::all())
        if (auto object = kind->mode == game->PlayMode() ? kind->find(ray) : nullptr) return {object, kind};
    return {};
}

void WorldTaps::Release(Vec2 pixel) {
    // Emptied before act runs, so one press acts at most once.
    Ref<Object> pressed = std::exchange(_touchedObj, nullptr);
    if (!pressed) return;
    if (Below below = _Find(pixel); below.object == pressed) below.kind->act(*pressed);
}
