#pragma once

#include "engine/math/Color.h"

#include <map>
#include <memory>

namespace engine {

/// The colours that have a name. content/palette.txt lists them, one a line: "fox #e98b4e".
class Palette {
public:
    static std::shared_ptr<const Palette> load(const std::string& path);

    /// Throws when no colour has that name.
    Color color(std::string_view name) const;

private:
    std::map<std::string, Color, std::less<>> colors_;
};

/// A colour that templates write by its name in the palette, or as "#rrggbb".
struct PaletteColor : Color {
    static PaletteColor fromText(std::string_view text);
};

} // namespace engine
