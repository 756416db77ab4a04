/*
 * Rounds places for saving and fills the lists of an arrangement. Both kinds of coordinates round
 * halves to the even neighbour, one to four decimals and the other to whole hundredths.
 */
#include "game/state/records/DecoRecords.h"

#include "engine/math/Numbers.h"

namespace DataObject {

using engine::roundHalfEven;
using engine::Vec3;

void LocalCoordVector3::SetValue(float newX, float newY, float newZ) {
    // 1.23456 becomes 1.2346.
    auto rounded = [](float value) { return float(roundHalfEven(double(value), 4)); };
    x = rounded(newX), y = rounded(newY), z = rounded(newZ);
}
Vec3 LocalCoordVector3::GetPosition() {
    // Values that were read from a save have not passed SetValue, so they are rounded here first;
    // hence the method is not const.
    SetValue(x, y, z);
    return {x, y, z};
}

void LocalCoordVector3Int::SetValue(float newX, float newY, float newZ) {
    // 1.234 becomes 123 and comes back as 1.23; 0.125 lies halfway at 12.5 and becomes 12.
    auto hundredths = [](float value) { return int(roundHalfEven(double(value * 100))); };
    x = hundredths(newX), y = hundredths(newY), z = hundredths(newZ);
}
Vec3 LocalCoordVector3Int::GetPosition() const { return Vec3{float(x), float(y), float(z)} * 0.01f; }

// Empties the lists only. The name, theme and preset_idx stay, so IsEmpty answers as before.
void LocalDecoPresetData::Reset() {
    decos.clear();
    areaIds.clear();
    pos.clear();
    rot.clear();
    interac.clear();
}
void LocalDecoPresetData::AddInfo(int idx, int areaId, Vec3 position, int rotation, bool isInteractive) {
    // Each list gets exactly one entry, as the same index has to lead to the same decoration in
    // all five.
    decos.push_back(idx);
    areaIds.push_back(areaId);
    pos.emplace_back().SetValue(position.x, position.y, position.z);
    rot.push_back(rotation);
    interac.push_back(isInteractive);
}

} // namespace DataObject
