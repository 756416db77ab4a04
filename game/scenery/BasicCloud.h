#pragma once

#include "engine/motion/Motion.h"
#include "game/Engine.h"

namespace DefsCustomDics {
struct BasicCloudInfo {
    int placeCnt = 1; ///< from so many open places on
    Vec3 pos, rot, scale{1, 1, 1};
    FIELDS(BasicCloudInfo, placeCnt, pos, rot, scale)
};
} // namespace DefsCustomDics

/// A cloud that lies further out the more places are open.
class BasicCloud : public Component {
public:
    FIELDS(BasicCloud, cloudInfo)

    std::vector<DefsCustomDics::BasicCloudInfo> cloudInfo; ///< in the order of their counts

    /// Moves the cloud from wherever it is to its place for so many open places.
    void MakeRoom(int placeCnt, float seconds);

private:
    Motion _drift;
};
