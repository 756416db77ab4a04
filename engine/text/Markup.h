#pragma once

#include "engine/math/Color.h"

#include <optional>
#include <string>
#include <vector>

namespace engine {

/// A piece of a text that looks different, up to the next one.
struct TextSpan {
    uint32_t begin = 0; ///< the byte where it begins
    bool bold = false;
    std::optional<Color> color = {};
};

struct MarkedText {
    std::string text;
    std::vector<TextSpan> spans; ///< at least one, the first at 0
};

/// Takes out `<b>…</b>` and `<color=#6e8cb2>…</color>`. Anything else stays as it is written.
MarkedText readMarkup(std::string_view text, bool bold);

} // namespace engine
