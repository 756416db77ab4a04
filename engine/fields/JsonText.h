#pragma once

#include <string>
#include <string_view>

namespace engine {

/// A field for JSON that somebody else will read. It takes an object or a list as well as a text that holds one.
struct JsonText {
    std::string text;

    static JsonText fromText(std::string_view text) { return {std::string(text)}; }
    std::string toText() const { return text; }
};

} // namespace engine
