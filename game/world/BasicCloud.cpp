/*
 * Drifts a cloud to the pose listed for a number of places.
 */
#include "game/world/BasicCloud.h"

#include "engine/motion/Sequence.h"

COMPONENT(BasicCloud)

void BasicCloud::MakeRoom(int placeCnt, float seconds) {
    // Counts start at 1 and are kept within the table: of three entries, 0 picks the first and 5
    // the third.
    const DefsCustomDics::BasicCloudInfo& info = cloudInfo.at(size_t(clamp(placeCnt, 1, int(cloudInfo.size())) - 1));
    _drift.kill();
    _drift = sequence()
                 .append(moveLocal(this, info.pos, seconds))
                 .join(rotate(this, info.rot, seconds))
                 .join(scale(this, info.scale, seconds));
    if (seconds <= 0) _drift.finish();
}
