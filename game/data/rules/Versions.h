#pragma once

#include <string>

namespace DefsFunc {

/// Whether the version comes after the other. Texts that are none come after nothing, and nothing after them.
bool IsNewer(const std::string& version, const std::string& than);

/// Whether a version like "1.2.10" is newer than this game. No other text is.
bool VersionCheck(const std::string& compareVerision);

} // namespace DefsFunc
