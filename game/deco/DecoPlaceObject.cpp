/*
 * Manages one piece of the island: its themed ground, what it adds to navigation and camera, and a
 * preview made from the ground's mesh. The ground is looked up under _groundParent each time it is
 * needed, because a new theme replaces it.
 */
#include "game/deco/DecoPlaceObject.h"

#include "engine/nav/Navigation.h"
#include "engine/nav/WalkableGround.h"
#include "engine/render/MeshRenderer.h"
#include "game/camera/CameraManager.h"

COMPONENT(DecoPlaceObject)

void DecoPlaceObject::Init(int id) {
    FHLandObject::Init(id);
    _TakeStartPose();
}

void DecoPlaceObject::OnStartComplete(bool updateGraph) {
    if (updateGraph) UpdateGraphData();
    CameraManager::Instance()->AddPlaceCameraData(_paramInfoList);
    CameraManager::Instance()->alsoReached = cameraStop;
}

void DecoPlaceObject::SetActivePlace(bool bActive) { object().setShown(bActive); }

void DecoPlaceObject::ApplyThemeObject(const Object& ground) {
    // The old ground goes first, so that later searches meet the new one. Navigation is not
    // refreshed here; UpdateGraphData does that.
    _groundParent->destroyChildren();
    ground.copy(_groundParent);
}

void DecoPlaceObject::UpdateGraphData() {
    if (auto ground = _groundParent->find<WalkableGround>()) navigation().refresh(ground->bounds());
}

Object& DecoPlaceObject::Preview() {
    // Made at the first call and then reused. By then _groundParent must hold a WalkableGround
    // with a mesh, as the lookup below is not checked.
    if (_preview) return *_preview;
    constexpr Vec3 belowTheNeighbours{0, -0.06f, 0};
    _preview = &Object::make(name() + "_Preview", object().parent());
    _preview->hide();
    _preview->transform().setPosition(startPosition + belowTheNeighbours);
    Material cloud;
    cloud.surface = "preview";
    auto& likeness = _preview->add<MeshRenderer>();
    likeness.setMesh(_groundParent->find<WalkableGround>()->get<MeshRenderer>()->mesh());
    likeness.setMaterial(cloud);
    return *_preview;
}
