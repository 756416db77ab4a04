/*
 * Takes UTF-8 text apart into code points with their byte offsets, into whole characters and into
 * UTF-16 units. The tests for blankness and length work on decoded points, while character starts
 * come from HarfBuzz's clusters; firstUtf16() needs both to shorten a text. The font and buffer
 * are shared by all calls, so characterStarts() must run on one thread at a time.
 */
#include "engine/text/Characters.h"

#include <algorithm>
#include <hb-ot.h>

namespace engine {

std::vector<CodePoint> codePoints(std::string_view text) {
    std::vector<CodePoint> points;
    points.reserve(text.size());
    for (size_t i = 0; i < text.size();) {
        auto first = uint8_t(text[i]);
        // The leading bits give the length: 0xC3 >> 5 is 6, so two bytes. 0 means that no sequence
        // can begin with this byte.
        size_t length = first < 0x80 ? 1 : first >> 5 == 6 ? 2 : first >> 4 == 14 ? 3 : first >> 3 == 30 ? 4 : 0;
        char32_t value = length == 1 ? first : first & (0x7f >> length);
        bool whole = length && i + length <= text.size();
        for (size_t k = 1; whole && k < length; k++) {
            auto next = uint8_t(text[i + k]);
            whole = next >> 6 == 2;
            // Each further byte adds six bits: 0xC3 0xA9 gives 3, then 3 << 6 | 0x29, which is
            // 0xE9.
            value = value << 6 | (next & 0x3f);
        }
        points.push_back({whole ? value : U'\uFFFD', uint32_t(i)});
        // After a broken sequence only one byte is skipped, so a good character right behind it is
        // still read.
        i += whole ? length : 1;
    }
    return points;
}

/// The shaper knows which code points belong together. It needs a font, though one without letters will do.
std::vector<uint32_t> characterStarts(std::string_view text) {
    static hb_font_t* font = [] {
        hb_face_t* face = hb_face_create(hb_blob_get_empty(), 0);
        hb_font_t* made = hb_font_create(face);
        hb_face_destroy(face);
        return made;
    }();
    static hb_buffer_t* buffer = hb_buffer_create();
    hb_buffer_reset(buffer);
    hb_buffer_add_utf8(buffer, text.data(), int(text.size()), 0, int(text.size()));
    hb_buffer_guess_segment_properties(buffer);
    // Must follow the guess, which may choose right to left; clusters would then come in falling
    // order, but firstUtf16() needs them rising.
    hb_buffer_set_direction(buffer, HB_DIRECTION_LTR);
    const char* shapers[] = {"ot", nullptr};
    hb_shape_full(font, buffer, nullptr, 0, shapers);

    unsigned count = 0;
    const hb_glyph_info_t* glyphs = hb_buffer_get_glyph_infos(buffer, &count);
    std::vector<uint32_t> starts;
    for (unsigned i = 0; i < count; i++)
        if (starts.empty() || starts.back() != glyphs[i].cluster) starts.push_back(glyphs[i].cluster);
    return starts;
}

bool steersText(char32_t character) {
    return character < ' ' || (character >= 0x7f && character < 0xa0) || (character >= 0x2028 && character <= 0x202e) ||
           (character >= 0x2066 && character <= 0x2069);
}

bool leavesInk(char32_t character) {
    // By category these are letters or symbols, yet they are drawn empty: the Hangul fillers and
    // the blank Braille pattern.
    constexpr std::u32string_view emptyLetters = U"\u115F\u1160\u2800\u3164\uFFA0";
    switch (hb_unicode_general_category(hb_unicode_funcs_get_default(), character)) {
    case HB_UNICODE_GENERAL_CATEGORY_CONTROL:
    case HB_UNICODE_GENERAL_CATEGORY_FORMAT:
    case HB_UNICODE_GENERAL_CATEGORY_UNASSIGNED:
    case HB_UNICODE_GENERAL_CATEGORY_NON_SPACING_MARK:
    case HB_UNICODE_GENERAL_CATEGORY_LINE_SEPARATOR:
    case HB_UNICODE_GENERAL_CATEGORY_PARAGRAPH_SEPARATOR:
    case HB_UNICODE_GENERAL_CATEGORY_SPACE_SEPARATOR: return false;
    default: return emptyLetters.find(character) == emptyLetters.npos;
    }
}

bool isBlank(std::string_view text) {
    const auto points = codePoints(text);
    return std::ranges::none_of(points, leavesInk, &CodePoint::value);
}

static size_t unitsOf(const CodePoint& point) { return point.value > 0xffff ? 2 : 1; }

size_t utf16Length(std::string_view text) {
    size_t units = 0;
    for (const CodePoint& point : codePoints(text)) units += unitsOf(point);
    return units;
}

std::string_view firstUtf16(std::string_view text, size_t units) {
    size_t end = text.size();
    for (const CodePoint& point : codePoints(text)) {
        // A code point above U+FFFF needs two units, so with one left it is not taken.
        if (unitsOf(point) > units) {
            end = point.offset;
            break;
        }
        units -= unitsOf(point);
    }
    if (end == text.size()) return text;
    size_t cut = 0;
    // Goes back to the last character start that is not beyond the end. An e with a combining
    // accent, limited to 1 unit, gives an empty text rather than a bare e.
    for (uint32_t start : characterStarts(text))
        if (start <= end) cut = start;
    return text.substr(0, cut);
}

} // namespace engine
