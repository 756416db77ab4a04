/*
 * Relates objects to the DetailLevels above them, and cameras to the level they would show. The
 * direct children of a group are taken as its levels, in their order. For the visible one, the
 * group's height is scaled to world size, turned into a share of the picture, and that into a
 * level.
 */
#include "game/camera/LODExtendedUtility.h"

#include "engine/render/Renderer.h"

Ref<DetailLevels> LODExtendedUtility::GetParentLODGroupComponent(const Object& GO) {
    // The search starts at the parent, so an object's own DetailLevels do not count. An object
    // without a parent has no group.
    return GO.parent() ? GO.parent()->findAbove<DetailLevels>() : nullptr;
}

Ref<Object> LODExtendedUtility::GetParentLODGroupGameObject(const Object& GO) {
    Ref<DetailLevels> group = GetParentLODGroupComponent(GO);
    return group ? &group->object() : nullptr;
}

int LODExtendedUtility::GetLODid(const Object& GO) {
    // GO may hang deep below its level, so each child of the group is asked whether GO is under
    // it, and that child's place among its siblings is the level's number.
    if (Ref<Object> group = GetParentLODGroupGameObject(GO))
        for (const Object* level : group->children())
            if (GO.isBelow(*level)) return level->siblingIndex();
    return -1;
}

int LODExtendedUtility::GetVisibleLOD(const DetailLevels& lodGroup, Ref<Camera> camera) {
    const float share = GetRelativeHeight(lodGroup, camera ? *camera : *renderer().camera());
    // A share too small for any level can lead past the end: with three levels, 3 becomes 2.
    return std::min(int(lodGroup.levelAt(share)), GetMaxLOD(lodGroup));
}

void LODExtendedUtility::EnableLODRenderes(Object& lod, bool enable) {
    for (const Ref<MeshRenderer>& mesh : lod.findAll<MeshRenderer>()) mesh->setEnabled(enable);
}

float LODExtendedUtility::GetRelativeHeight(const DetailLevels& lodGroup, const Camera& camera) {
    return camera.shareOfPicture(lodGroup.transform().position(), GetWorldSpaceSize(lodGroup));
}

float LODExtendedUtility::DistanceToRelativeHeight(const Camera& camera, float distance, float size) {
    // Measures an imagined thing straight ahead of the camera, so no object has to exist for it.
    return camera.shareOfPicture(camera.transform().position() + camera.transform().forward() * distance, size);
}

float LODExtendedUtility::GetWorldSpaceSize(const DetailLevels& lodGroup) {
    return GetWorldSpaceScale(lodGroup.transform()) * lodGroup.height;
}

float LODExtendedUtility::GetWorldSpaceScale(const Transform& transform) {
    const Vec3 scale = transform.scale();
    // Mirrored axes have a negative scale, yet their size counts: -3, 1, 2 gives 3.
    return std::max({std::fabs(scale.x), std::fabs(scale.y), std::fabs(scale.z)});
}
