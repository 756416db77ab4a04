#include "game/camera/GraphicManager.h"

#include "game/camera/CameraManager.h"
#include "game/camera/PostEffectController.h"

COMPONENT(GraphicManager)

void GraphicManager::InfoInit() {
    auto cameras = CameraManager::Instance();
    if (!cameras) return;
    cameras->UpdateSpecialEffects();
    for (const Ref<PostEffectController>& controller : cameras->postEffectControllers()) controller->InfoInit();
}
