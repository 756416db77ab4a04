#pragma once

#include <string>

namespace DefsFunc {

/// The code by which the support knows which request failed: "S_0013".
std::string GetApiErrorCode(const std::string& api);

} // namespace DefsFunc
