/*
 * Finds the pose for a number of open places and moves, turns and scales the cloud into it
 * together.
 */
#include "game/scenery/BasicCloud.h"

#include "engine/motion/Sequence.h"

COMPONENT(BasicCloud)

void BasicCloud::MakeRoom(int placeCnt, float seconds) {
    // With counts 1, 3 and 6, four places find the 6 and step back to the 3. The list can't be
    // empty, and its first count must be at most 1.
    auto later =
        std::ranges::upper_bound(cloudInfo, std::max(placeCnt, 1), {}, &DefsCustomDics::BasicCloudInfo::placeCnt);
    const DefsCustomDics::BasicCloudInfo& info = *std::prev(later);
    _drift.kill();
    _drift = sequence()
                 .append(moveLocal(this, info.pos, seconds))
                 .join(rotate(this, info.rot, seconds))
                 .join(scale(this, info.scale, seconds));
    if (seconds <= 0) _drift.finish();
}
