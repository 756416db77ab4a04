#pragma once

#include "engine/render/Camera.h"
#include "engine/render/DetailLevels.h"
#include "game/Engine.h"

/// Which of its DetailLevels a thing belongs to, and which of them a camera would see.
class LODExtendedUtility {
public:
    /// The nearest that it is part of a level of.
    static Ref<DetailLevels> GetParentLODGroupComponent(const Object& GO);
    static Ref<Object> GetParentLODGroupGameObject(const Object& GO);
    /// -1 when it is part of none.
    static int GetLODid(const Object& GO);

    /// The last one, too, when it is too small to be seen at all. Without a camera, by the one that shows the world.
    static int GetVisibleLOD(const DetailLevels& lodGroup, Ref<Camera> camera = {});
    static int GetMaxLOD(const DetailLevels& lodGroup) { return int(lodGroup.object().children().size()) - 1; }
    static void EnableLODRenderes(Object& lod, bool enable);

    // Shares of the picture's height
    static float GetRelativeHeight(const DetailLevels& lodGroup, const Camera& camera);
    static float DistanceToRelativeHeight(const Camera& camera, float distance, float size);

    static float GetWorldSpaceSize(const DetailLevels& lodGroup);
    /// Along the axis that is scaled the most.
    static float GetWorldSpaceScale(const Transform& transform);
};
