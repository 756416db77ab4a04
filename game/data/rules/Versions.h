#pragma once

#include <string>

namespace DefsFunc {

/// Whether a version like "1.2.10" is newer than this game. No other text is.
bool VersionCheck(const std::string& compareVerision);

} // namespace DefsFunc
