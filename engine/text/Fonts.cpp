/*
 * Picks a font for each character: first the one asked for by name or, from U+2000 on, that of the
 * language, then the first in the list that has it, and at last the main font. The list is read at
 * first use. Files are opened when first needed and stay in a map, so references to them remain
 * good while it grows. A new language drops the font remembered for the old one and raises the
 * count of changes.
 */
#include "engine/text/Fonts.h"

#include "engine/content/Content.h"
#include "engine/content/Records.h"
#include "engine/fields/Text.h"
#include "engine/text/Characters.h"

#include <hb.h>

namespace engine {

Fonts& fonts() {
    static Fonts fonts;
    return fonts;
}

void Fonts::setLanguage(std::string language) {
    if (language == language_) return;
    language_ = std::move(language);
    ofLanguage_.reset();
    changes_++;
}

const std::vector<Fonts::Font>& Fonts::list() {
    if (list_.empty()) list_ = readRecords<Font>("fonts.xml", "font");
    if (list_.empty()) throw Error("fonts.xml lists no font");
    return list_;
}

const FontFile& Fonts::open(const Font& font, bool bold) {
    const std::string& name = bold ? font.bold : font.regular;
    auto known = files_.find(name);
    if (known != files_.end()) return known->second;
    auto file = content().file("fonts/" + name);
    if (!file) throw Error("there is no font " + name);
    return files_.try_emplace(name, *file, font.scale).first->second;
}

const Fonts::Font* Fonts::named(std::string_view name) {
    for (const Font& font : list())
        if (font.name == name) return &font;
    throw Error("fonts.xml has no font " + std::string(name));
}

const Fonts::Font* Fonts::ofLanguage() {
    if (ofLanguage_) return *ofLanguage_;
    // Set to null before the search, so that a language without a font of its own is remembered
    // too and not searched for again.
    ofLanguage_ = nullptr;
    // The search goes on after a match, so the last font in the list that names the language is
    // taken.
    for (const Font& font : list())
        for (std::string_view language : split(font.languages, ' '))
            if (language == language_) ofLanguage_ = &font;
    return *ofLanguage_;
}

const FontFile& Fonts::find(char32_t character, std::string_view name, bool bold) {
    constexpr char32_t firstOfLanguage = 0x2000; // Latin letters and digits look the same in all languages
    if (const Font* own = ofLanguage()) bold |= own->regular == own->bold; // thin digits would look faint beside it
    const Font* asked = !name.empty() ? named(name) : character >= firstOfLanguage ? ofLanguage() : nullptr;
    if (asked && open(*asked, bold).has(character)) return open(*asked, bold);
    for (const Font& font : list())
        if (open(font, bold).has(character)) return open(font, bold);
    return main(bold);
}

bool Fonts::isReadable(char32_t character) {
    hb_script_t script = hb_unicode_script(hb_unicode_funcs_get_default(), character);
    // The main font comes back from find even when no font has the character, so the result must
    // be asked once more.
    return hb_script_get_horizontal_direction(script) != HB_DIRECTION_RTL && find(character, "", false).has(character);
}

bool Fonts::isReadable(std::string_view text) {
    const auto points = codePoints(text);
    return std::ranges::all_of(
        points, [this](const CodePoint& point) { return !leavesInk(point.value) || isReadable(point.value); });
}

std::string Fonts::readable(std::string_view text) {
    std::string readable;
    const std::vector<CodePoint> points = codePoints(text);
    // Stays true until the first letter with ink, so spaces at the beginning are kept.
    bool isKept = true;
    for (size_t i = 0; i < points.size(); i++) {
        const char32_t character = points[i].value;
        if (leavesInk(character)) isKept = isReadable(character); // spaces and accents go with the letter before them
        // A character's bytes reach up to the next offset, or to the end of the text for the last
        // one.
        size_t end = i + 1 < points.size() ? points[i + 1].offset : text.size();
        if (isKept && !steersText(character)) readable += text.substr(points[i].offset, end - points[i].offset);
    }
    return readable;
}

} // namespace engine
