#pragma once

#include <string>
#include <string_view>

namespace engine {

// What has to hold against people who try. For everything else there is dice().

/// Nobody can guess them.
std::string secureBytes(size_t count);
/// 32 bytes from which nobody can tell the text.
std::string sha256(std::string_view text);

/// Two lower-case digits for each byte.
std::string hexDigits(std::string_view bytes);

} // namespace engine
