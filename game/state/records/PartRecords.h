#pragma once

#include "engine/fields/EnumType.h"
#include "engine/fields/Fields.h"
#include "engine/fields/RecordList.h"

/// Changed: the server is to get it. Awaited: the device is.
ENUM(PartState, Changed, Arrived, Awaited)

namespace DataObject {

struct LocalPart {
    std::string api;  ///< that takes it
    int id = 0;       ///< of the event's run, the puzzle or the slot
    std::string text; ///< "" for what has a bucket of its own
    PartState state = PartState::Changed;

    FIELDS(LocalPart, api, id, text, state)
};

/// Those parts of the island that the server keeps beside the save.
struct LocalPartList {
    engine::RecordList<LocalPart> list;
    bool isWhole = false; ///< the server has no others of this copy of the island
    bool leads = false;   ///< the server is to forget those that it has of another copy

    FIELDS(LocalPartList, list, isWhole, leads)
};

} // namespace DataObject
