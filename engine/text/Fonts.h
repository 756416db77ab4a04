#pragma once

#include "engine/fields/Fields.h"
#include "engine/text/FontFile.h"

#include <map>

namespace engine {

/// The fonts that content/fonts.xml lists. No letter is ever missing: what one font lacks is taken from the next.
class Fonts {
public:
    /// The language of the texts, as "ja" or "zh-Hant": it chooses between the shapes that peoples write one letter
    /// in, and says where lines may end.
    void setLanguage(std::string language);
    const std::string& language() const { return language_; }
    /// Counts up with every change of the language.
    int changes() const { return changes_; }

    /// The font to draw a character with. One asked for by name comes first; `name` may be "".
    const FontFile& find(char32_t character, std::string_view name, bool bold);
    /// Whether it has no letters that nobody could read here: no font has them, or their lines run to the left.
    bool isReadable(std::string_view text);
    std::string readable(std::string_view text); ///< what is left without them
    /// The first of the list. Lines have its height, so that a screen is the same in all languages.
    const FontFile& main(bool bold) { return open(list().front(), bold); }

private:
    struct Font {
        std::string name, regular, bold; ///< files below content/fonts
        std::string languages;           ///< "ko ja"
        float scale = 1;                 ///< makes its letters as large as those of the first font
        FIELDS(Font, name, regular, bold, languages, scale)
    };
    const std::vector<Font>& list();
    const Font* named(std::string_view name);
    const Font* ofLanguage();
    const FontFile& open(const Font& font, bool bold);
    bool isReadable(char32_t character);

    std::vector<Font> list_;
    std::optional<const Font*> ofLanguage_; ///< none until it is asked for
    std::map<std::string, FontFile, std::less<>> files_;
    std::string language_ = "en";
    int changes_ = 0;
};

Fonts& fonts();

} // namespace engine
