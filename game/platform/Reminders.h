#pragma once

#include <string>
#include <vector>

/// A reminder that waits for its time.
struct LocalPushData {
    std::string title, desc;
    int firstTriggerInSeconds = 0;
};

/// All that is worth coming back for, as things stand now.
std::vector<LocalPushData> collectReminders();
