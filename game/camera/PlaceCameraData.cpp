/*
 * Adds the camera's present pose as a point to a column, keeping each list of points it touches in
 * ascending z. A column is known by the x at which it was made.
 */
#include "game/camera/PlaceCameraData.h"

#include "engine/render/Camera.h"
#include "engine/render/Renderer.h"

COMPONENT(PlaceCameraData)

static void addPoint(CameraColumnParam& column, const Transform& camera) {
    column.points.push_back({camera.position().z, camera.position().y, camera.angles()});
    std::ranges::stable_sort(column.points, {}, &CameraColumInfo::z);
}

void PlaceCameraData::AddColumnInfo() {
    Ref<Camera> camera = renderer().camera();
    if (!camera) return;
    const float x = camera->transform().position().x;
    auto column = std::ranges::find(paramInfoList, x, &CameraColumnParam::positionX);
    // The match on x is exact, so a camera moved aside by a hair starts another column. New
    // columns go to the end, in the order they were made.
    if (column == paramInfoList.end()) column = paramInfoList.insert(column, {x});
    addPoint(*column, camera->transform());
}

void PlaceCameraData::AddPointInfo() {
    Ref<Camera> camera = renderer().camera();
    // A negative index becomes a huge size_t and fails the same test.
    if (camera && size_t(selectIndex) < paramInfoList.size())
        addPoint(paramInfoList[size_t(selectIndex)], camera->transform());
}
