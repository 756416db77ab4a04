#pragma once

#include <cstdint>
#include <string>
#include <variant>

namespace engine {

/// What a database can keep in one place; the first kind is nothing.
using StoredValue = std::variant<std::monostate, int64_t, double, std::string>;

} // namespace engine
