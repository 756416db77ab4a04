#pragma once

#include "engine/fields/Fields.h"

namespace DataObject {

/// A time at which the servers are being worked on.
struct ServerCheckData {
    int os = 0;          ///< 2 does not concern this client
    int button_type = 0; ///< 3 for a button that leads to the address
    std::string button_url;
    std::string start_time, end_time;

    FIELDS(ServerCheckData, os, button_type, button_url, start_time, end_time)

    /// Begins with the start and ends before the end.
    bool IsInForce(double now) const;
    double RemainTime(double now) const;
};

} // namespace DataObject
