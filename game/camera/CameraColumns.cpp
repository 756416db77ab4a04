/*
 * Works out the camera's height and rotation by blending along z between the points of a column
 * and along x between columns. Add and Remove change the list of places and rebuild the merged
 * columns from it. The lookups rely on the sorting done there.
 */
#include "game/camera/CameraColumns.h"

#include <algorithm>

using namespace engine;

/// The first entry that lies beyond a place, the last one when none does. There are at least two.
template <class Entry> static size_t entryBeyond(const std::vector<Entry>& sorted, float Entry::*at, float place) {
    // Starting at 1 guarantees an entry before the found one. With entries at 0, 10 and 20, place
    // -3 gives 1, and both 10 and 25 give 2.
    size_t found = 1;
    while (found + 1 < sorted.size() && sorted[found].*at <= place) found++;
    return found;
}

CameraColumInfo CameraColumnParam::GetParam(float z) const {
    if (points.empty()) return {z, 10, {30, 0, 0}};
    if (points.size() == 1) return points.front();
    size_t next = entryBeyond(points, &CameraColumInfo::z, z);
    const CameraColumInfo &from = points[next - 1], &to = points[next];
    return from.towards(to, inverseLerp(from.z, to.z, z));
}

void CameraColumns::Add(const Place& place) {
    // A place that is added again isn't doubled but moves to the end, where it wins over earlier
    // ones in _Merge.
    std::erase(_places, place);
    _places.push_back(place);
    _Merge();
}

void CameraColumns::Remove(const Place& place) {
    std::erase(_places, place);
    _Merge();
}

void CameraColumns::_Merge() {
    _columns.clear();
    for (const Place& place : _places) {
        for (CameraColumnParam added : place) {
            // Sorts a copy. The places themselves keep their order, as Remove finds them by
            // comparing whole lists.
            std::ranges::sort(added.points, {}, &CameraColumInfo::z);
            auto same = std::ranges::find(_columns, added.positionX, &CameraColumnParam::positionX);
            if (same == _columns.end()) {
                _columns.push_back(std::move(added));
            } else if (!added.points.empty()) {
                // Points at 0, 10 and 20 followed by new ones at 10 and 30 become 0, 10 and 30.
                // What remains lies before the new points, so the result is still sorted.
                std::erase_if(same->points, [&](auto& point) { return point.z >= added.points.front().z; });
                same->points.insert(same->points.end(), added.points.begin(), added.points.end());
            }
        }
    }
    std::ranges::sort(_columns, {}, &CameraColumnParam::positionX);
}

CameraMoveData CameraColumns::UpdateCameraParam(CameraMoveData pose, Ease easeType) const {
    if (_columns.empty()) return pose;
    auto [x, y, z] = pose.cameraPos;
    CameraColumInfo found = _columns.front().GetParam(z);
    if (_columns.size() > 1) {
        size_t next = entryBeyond(_columns, &CameraColumnParam::positionX, x);
        const CameraColumnParam &from = _columns[next - 1], &to = _columns[next];
        // Each column is blended along z first, and only the step between columns is eased.
        found = from.GetParam(z).towards(to.GetParam(z), eased(easeType, inverseLerp(from.positionX, to.positionX, x)));
    }
    return {{x, found.y, z}, found.rotation, pose.cameraFov};
}
