/*
 * Finds the furthest open travel area by going through the whole list, since its order is not
 * relied on.
 */
#include "game/state/records/WorldRecords.h"

namespace DataObject {

int LocalTravelDataList::GetLastOpenedArea() const {
    int last = -1;
    for (const LocalTravelAreaData& area : TravelAreaList)
        if (area.isOpen) last = std::max(last, area.id);
    return last;
}

} // namespace DataObject
