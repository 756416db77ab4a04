#pragma once

#include <string>

namespace DreamTexts {

/// What stands for the title of a picture that is not whole yet.
inline const char* progressKey(float progress) {
    return progress >= 0.5f ? "local_dreampicture_get_progress_2" : "local_dreampicture_get_progress_1";
}
inline std::string eventTitleKey(int eventId) { return "local_event_" + std::to_string(eventId) + "_title"; }

} // namespace DreamTexts
