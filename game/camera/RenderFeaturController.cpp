/*
 * Passes settings on to the outline of the world's CameraManager. It is looked up anew for each
 * call, as a kept reference could outlive its world; a setting made without one is dropped, not
 * remembered.
 */
#include "game/camera/RenderFeaturController.h"

#include "game/camera/CameraManager.h"

static Ref<Outline> worldOutline() {
    auto cameras = CameraManager::Instance();
    return cameras ? cameras->outlineFeature : nullptr;
}

RenderFeaturController& RenderFeaturController::Instance() {
    static RenderFeaturController instance;
    return instance;
}

void RenderFeaturController::ActiveSobelOutline(bool bActive) {
    if (Ref<Outline> outline = worldOutline()) outline->creases = bActive;
}

void RenderFeaturController::SetSobelOutlineColor(Color color) {
    if (Ref<Outline> outline = worldOutline()) outline->color = color;
}
