#pragma once

#include "game/camera/PlaceCameraData.h"

/// How high the camera flies and where it looks, anywhere above the opened places.
class CameraColumns {
public:
    /// Where an earlier place has a column at the same x, the later one takes over from its first point on.
    void Add(Ref<PlaceCameraData> place);
    void Remove(Ref<PlaceCameraData> place);

    bool empty() const { return _columns.empty(); }
    /// The height and the rotation at a place; without any column those that it has.
    CameraMoveData UpdateCameraParam(CameraMoveData pose) const;

private:
    void _Merge();

    std::vector<Ref<PlaceCameraData>> _places;
    std::vector<CameraColumnParam> _columns; ///< of all places, sorted by x
};
