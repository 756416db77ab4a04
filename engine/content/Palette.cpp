/*
 * Reads named colours from text and resolves the colours that templates write.
 * PaletteColor::fromText() takes a text with '#' as it is; for a name it asks Asset for
 * palette.txt, which goes through Palette::load() unless it is cached.
 */
#include "engine/content/Palette.h"

#include "engine/content/Asset.h"
#include "engine/content/Content.h"

namespace engine {

std::shared_ptr<const Palette> Palette::load(const std::string& path) {
    auto text = content().read(path);
    if (!text) return nullptr;
    auto palette = std::make_shared<Palette>();
    int number = 0;
    for (std::string_view line : split(*text, '\n')) {
        // Empty lines count too, so that the number in an error is the line in the file.
        number++;
        line = trimmed(line);
        if (line.empty()) continue;
        try {
            size_t space = line.find(' ');
            if (space == std::string_view::npos) throw Error("a colour is written as 'name #rrggbb'");
            // The name ends at the first space, and more spaces may follow before the colour. A
            // name listed twice keeps its last colour.
            palette->colors_[std::string(line.substr(0, space))] = Color::fromText(trimmed(line.substr(space)));
        } catch (const Error& error) {
            throw Error(path + ":" + toText(int64_t(number)) + ": " + error.what());
        }
    }
    return palette;
}

Color Palette::color(std::string_view name) const {
    auto found = colors_.find(name);
    if (found == colors_.end()) throw Error("the palette has no colour '" + std::string(name) + "'");
    return found->second;
}

PaletteColor PaletteColor::fromText(std::string_view text) {
    text = trimmed(text);
    if (text.starts_with('#')) return {Color::fromText(text)};
    auto palette = Asset<Palette>::find("palette.txt");
    if (!palette) throw Error("there is no palette.txt to find '" + std::string(text) + "' in");
    return {palette->color(text)};
}

} // namespace engine
