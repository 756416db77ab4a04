/*
 * Finds panel and text styles by name in records that are read once for each type, at its first
 * lookup. The first match is returned as a copy, and an unknown name gives null.
 */
#include "engine/ui/Styles.h"

#include "engine/content/Records.h"

namespace engine {

template <class Style> static std::shared_ptr<const Style> named(const std::string& name, const char* element) {
    static const std::vector<Style> styles = readRecords<Style>("styles.xml", element);
    for (const Style& style : styles)
        if (style.name == name) return std::make_shared<Style>(style);
    return nullptr;
}

std::shared_ptr<const PanelStyle> PanelStyle::load(const std::string& name) { return named<PanelStyle>(name, "panel"); }
std::shared_ptr<const TextStyle> TextStyle::load(const std::string& name) { return named<TextStyle>(name, "text"); }

} // namespace engine
