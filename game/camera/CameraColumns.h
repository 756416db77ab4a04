#pragma once

#include "engine/motion/Ease.h"
#include "game/camera/CameraColumnParam.h"
#include "game/camera/CameraMoveData.h"

/// How high the camera flies and where it looks, anywhere above the opened places.
class CameraColumns {
public:
    using Place = std::vector<CameraColumnParam>;

    /// Where an earlier place has a column at the same x, the later one takes over from its first point on.
    void Add(const Place& place);
    void Remove(const Place& place);

    bool empty() const { return _columns.empty(); }
    /// The height and the rotation at a place; without any column those that it has.
    CameraMoveData UpdateCameraParam(CameraMoveData pose, engine::Ease easeType) const;

private:
    void _Merge();

    std::vector<Place> _places;
    std::vector<CameraColumnParam> _columns; ///< of all places, sorted by x
};
