/*
 * Goes through a text once, copies what stands between the tags and begins a new span after each
 * tag it understands. Open holds the state: a count for bold and a stack of colors, so a closing
 * tag brings back what was around it. The two are kept apart and may overlap.
 */
#include "engine/text/Markup.h"

#include "engine/fields/Error.h"

namespace engine {

namespace {

/// What is open at a place of the text.
struct Open {
    int bold = 0;
    std::vector<Color> colors;

    /// False when `tag`, written without its brackets, is none.
    bool read(std::string_view tag) {
        if (tag == "b") return ++bold;
        // Tested before it is counted down, so a closing tag with nothing open stays as text.
        if (tag == "/b") return bold > 0 && bold--;
        if (tag == "/color") {
            if (colors.empty()) return false;
            colors.pop_back();
            return true;
        }
        if (!tag.starts_with("color=")) return false;
        try {
            colors.push_back(Color::fromText(tag.substr(6)));
            return true;
        } catch (const Error&) {
            return false;
        }
    }
};

} // namespace

MarkedText readMarkup(std::string_view text, bool bold) {
    MarkedText result{"", {{0, bold}}};
    Open open;
    while (!text.empty()) {
        size_t start = text.find('<'), end = text.find('>', start);
        result.text += text.substr(0, start);
        if (end == std::string_view::npos) {
            if (start != std::string_view::npos) result.text += text.substr(start);
            break;
        }
        if (open.read(text.substr(start + 1, end - start - 1))) {
            TextSpan span{uint32_t(result.text.size()), bold || open.bold > 0};
            if (!open.colors.empty()) span.color = open.colors.back();
            // Tags side by side begin at the same byte, and only the last span, which knows them
            // all, is kept.
            if (result.spans.back().begin == span.begin) result.spans.pop_back();
            result.spans.push_back(span);
            text.remove_prefix(end + 1);
        } else {
            // Only the bracket is passed over, so a tag that follows a lone one is still found.
            result.text += '<';
            text.remove_prefix(start + 1);
        }
    }
    return result;
}

} // namespace engine
