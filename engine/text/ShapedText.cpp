#include "engine/text/ShapedText.h"

#include "engine/text/Fonts.h"

#include <algorithm>
#include <hb.h>
#include <limits>
#include <linebreak.h>
#include <optional>
#include <thai/thwbrk.h>

namespace engine {

static bool isLetter(char32_t c) { return (c | 32) - 'a' < 26 || (c >= 0xc0 && c < 0x530); } ///< of Europe
static bool isThai(char32_t c) { return c >= 0x0e00 && c < 0x0e80; }
static bool isHangul(char32_t c) { return c >= 0xac00 && c < 0xd7a4; }
static bool isKatakana(char32_t c) { return c > 0x30a0 && c < 0x30fd && c != U'・'; }
static bool isHiragana(char32_t c) { return c > 0x3040 && c < 0x30a0; }
static bool beginsNoWord(char32_t c) { ///< of hiragana
    return std::u32string_view(U"ぁぃぅぇぉっゃゅょゎん").find(c) != std::u32string_view::npos;
}
static bool isKanji(char32_t c) { return c >= 0x4e00 && c < 0xa000; }

// Besides those of libunibreak, a line may end where a sentence or a part of it does, which is best; between Chinese
// characters, which may be a word; within a Japanese phrase; within a Japanese word or a Thai name; or even within the
// ending of such a word.
constexpr char endsPhrase = 16, mayBreakWord = 17, breaksPhrase = 18, breaksWord = 19, breaksEnding = 20;
constexpr float hairline = 1e-3f; ///< a text in the width that it asked for is not broken
static bool isBlank(char32_t c) { return c <= ' ' || c == 0x3000 || c == 0x200b; }

/// The halves of flags, and one code point that is none, would end the program in the library that finds line breaks.
static bool isStrange(char32_t c) { return (c >= 0x1f1e6 && c < 0x1f200) || c == 0xffff; }

/// In font sizes. In l’île the accent of the narrow letter would run into the apostrophe.
static float gapBetween(char32_t c, char32_t next) { return c == U'’' && (next == U'î' || next == U'ï') ? 0.1f : 0; }

/// In the middle of a line, as in the fonts of the game, an ellipsis is right for the readers of some languages alone.
static bool hasLowEllipsis(std::string_view language) {
    return !language.starts_with("ja") && !language.starts_with("ko") && !language.starts_with("zh");
}

/// What never stands alone: accents, vowel signs, joiners.
static bool continues(char32_t c) {
    switch (hb_unicode_general_category(hb_unicode_funcs_get_default(), c)) {
    case HB_UNICODE_GENERAL_CATEGORY_ENCLOSING_MARK:
    case HB_UNICODE_GENERAL_CATEGORY_FORMAT:
    case HB_UNICODE_GENERAL_CATEGORY_NON_SPACING_MARK:
    case HB_UNICODE_GENERAL_CATEGORY_SPACING_MARK: return true;
    default: return false;
    }
}

/// Whether a Japanese word most likely goes on at that place. を always ends one, の does after a name or kanji.
static bool continuesWord(std::u32string_view text, size_t place) {
    const char32_t before = text[place - 1], c = text[place];
    if (isKanji(c)) return isKanji(before);
    const bool endsWord = before == U'を' || (before == U'の' && place > 1 && !isHiragana(text[place - 2]));
    return isHiragana(c) && !endsWord && (isHiragana(before) || isKanji(before));
}

static bool endsPart(char32_t c) {
    return std::u32string_view(U".,:;!?…。、，；：！？").find(c) != std::u32string_view::npos;
}

/// Whether two Japanese characters stand in one phrase all the same, as ト and を in ハートを.
static bool continuesPhrase(char32_t before, char32_t c) {
    return isHiragana(c) && before != U'を' && !isBlank(before) && !endsPart(before);
}

/// Whether two hiragana most likely stand in an ending, as in ました, ゆっくり or ない.
static bool continuesEnding(char32_t before, char32_t c) {
    auto isAmong = [](char32_t some, std::u32string_view all) { return all.find(some) != all.npos; };
    if (c == U'い') return !isAmong(before, U"てではがにもとのか");
    if (c == U'し' || c == U'せ') return isAmong(before, U"まで");
    return before == U'っ' || isAmong(c, U"くすただてりるれん");
}

/// Whether what comes before that place belongs to what follows: a word of one letter, as "a" or "и", but not the unit
/// of a number; a blank before a dash or dot; or the first half of a word with a hyphen.
static bool readsOn(std::u32string_view text, size_t place) {
    auto before = [&](size_t i) { return i <= place ? text[place - i] : U' '; };
    if (before(1) != ' ') return before(1) == '-';
    if (text[place] == U'—' || text[place] == U'–' || text[place] == U'·') return true;
    const bool isUnit = before(4) >= '0' && before(4) <= '9';
    return isLetter(before(2)) && (isBlank(before(3)) || before(3) == U'«') && !isUnit;
}

static bool followsPhrase(std::u32string_view text, size_t place) {
    const size_t last = text.find_last_not_of(U" \u3000\u200b", place - 1);
    return last != text.npos && (endsPart(text[last]) || text[last] == U'」');
}

/// The worse a place, the more uneven lines may become to avoid it.
static std::optional<double> oddnessOf(char place) {
    switch (place) {
    case endsPhrase: return 0;
    case LINEBREAK_ALLOWBREAK: return 0.15;
    case mayBreakWord: return 0.5;
    case breaksPhrase: return 10;
    case breaksWord: return 1000;
    case breaksEnding: return 1500;
    default: return std::nullopt;
    }
}

/// Where a line may end, before each code point and after the last.
static std::vector<char> lineBreaks(const std::vector<CodePoint>& points) {
    [[maybe_unused]] static const bool ready = (init_linebreak(), true);
    std::u32string text;
    for (const CodePoint& point : points) text += isStrange(point.value) ? U'\u4e00' : point.value;
    std::vector<char> breaks(points.size() + 1, LINEBREAK_NOBREAK);
    std::string language = fonts().language().substr(0, 2);
    set_linebreaks_utf32(reinterpret_cast<const utf32_t*>(text.data()), text.size(), language.c_str(),
                         breaks.data() + 1);

    for (size_t i = 1; i < text.size(); i++) // Korean readers expect whole words, Japanese ones whole names
        if ((!isBlank(text[i - 1]) && isHangul(text[i])) || (isKatakana(text[i - 1]) && isKatakana(text[i])) ||
            beginsNoWord(text[i]))
            breaks[i] = LINEBREAK_NOBREAK;
        else if (breaks[i] == LINEBREAK_ALLOWBREAK && language == "ja" && continuesWord(text, i))
            breaks[i] = continuesEnding(text[i - 1], text[i]) ? breaksEnding : breaksWord;
        else if (breaks[i] == LINEBREAK_ALLOWBREAK && language == "ja" && continuesPhrase(text[i - 1], text[i]))
            breaks[i] = breaksPhrase;
        else if (breaks[i] == LINEBREAK_ALLOWBREAK && language == "zh" && isKanji(text[i - 1]) && isKanji(text[i]))
            breaks[i] = mayBreakWord;
        else if (breaks[i] == LINEBREAK_ALLOWBREAK && readsOn(text, i))
            breaks[i] = breaksWord;
        else if (breaks[i] == LINEBREAK_ALLOWBREAK && followsPhrase(text, i))
            breaks[i] = endsPhrase;

    for (size_t i = 0; i < text.size(); i++) { // Thai writes its words without blanks
        if (!isThai(text[i])) continue;
        size_t begin = i;
        while (i < text.size() && isThai(text[i])) i++;
        static ThBrk* words = th_brk_new(nullptr);
        std::wstring run(text.begin() + begin, text.begin() + i);
        std::vector<int> ends(run.size());
        int count = words ? th_brk_wc_find_breaks(words, run.c_str(), ends.data(), ends.size()) : 0;
        for (int k = 0; k < count; k++)
            if (ends[k] < int(run.size())) breaks[begin + ends[k]] = breaksWord;
    }
    return breaks;
}

ShapedText::ShapedText(std::string_view text, const std::vector<TextSpan>& spans, std::string_view font)
    : length_(uint32_t(text.size())) {
    std::vector<CodePoint> points = codePoints(text);
    std::vector<char> breaks = lineBreaks(points);
    endsLine_ = !points.empty() && points.back().value == '\n';

    // Neighbours of one font and span are shaped together.
    Run run{points, breaks};
    for (const CodePoint& point : points) {
        uint32_t span = run.span;
        while (span + 1 < spans.size() && spans[span + 1].begin <= point.offset) span++;
        bool follows = run.font && continues(point.value);
        const FontFile* own = follows ? run.font : &fonts().find(point.value, font, spans[span].bold);
        if (own != run.font || span != run.span) {
            shape(run);
            run.begin = run.end;
            run.font = own;
            run.span = span;
        }
        run.end++;
    }
    shape(run);
}

void ShapedText::shape(const Run& run) {
    if (run.begin == run.end) return;
    static hb_buffer_t* buffer = hb_buffer_create();
    hb_buffer_reset(buffer);
    const bool isLow = hasLowEllipsis(fonts().language());
    for (size_t i = run.begin; i < run.end; i++) {
        const char32_t& c = run.points[i].value;
        for (char32_t drawn : c == U'…' && isLow ? std::u32string_view(U"...") : std::u32string_view(&c, 1))
            hb_buffer_add(buffer, drawn, uint32_t(i));
    }
    hb_buffer_set_content_type(buffer, HB_BUFFER_CONTENT_TYPE_UNICODE);
    hb_buffer_guess_segment_properties(buffer);
    hb_buffer_set_direction(buffer, HB_DIRECTION_LTR);
    // Without ligatures there is a place for the caret between any two letters.
    hb_feature_t features[] = {{HB_TAG('l', 'i', 'g', 'a'), 0, 0, unsigned(-1)},
                               {HB_TAG('c', 'l', 'i', 'g'), 0, 0, unsigned(-1)}};
    hb_shape(run.font->shaper(), buffer, features, 2);

    unsigned count = 0;
    const hb_glyph_info_t* shapes = hb_buffer_get_glyph_infos(buffer, &count);
    const hb_glyph_position_t* places = hb_buffer_get_glyph_positions(buffer, &count);
    for (unsigned i = 0; i < count; i++) {
        const CodePoint& point = run.points[shapes[i].cluster];
        bool drawn = shapes[i].codepoint && point.value >= ' ';
        auto inFontSizes = [](int thousandths) { return float(thousandths) * 0.001f; };
        const size_t next = shapes[i].cluster + 1;
        const float gap = next < run.end ? gapBetween(point.value, run.points[next].value) : 0;
        glyphs_.push_back({run.font,
                           drawn ? shapes[i].codepoint : 0,
                           point.offset,
                           run.span,
                           drawn ? inFontSizes(places[i].x_advance) + gap : 0,
                           {inFontSizes(places[i].x_offset), inFontSizes(places[i].y_offset)}});
        bool first = i == 0 || shapes[i].cluster != shapes[i - 1].cluster;
        breaks_.push_back(first ? run.breaks[shapes[i].cluster] : char(LINEBREAK_NOBREAK));
        blank_.push_back(isBlank(point.value));
        characterCount_ += first && point.value != '\n';
    }
}

std::vector<TextLine> ShapedText::lines(float width) const {
    std::vector<TextLine> lines;
    auto count = uint32_t(glyphs_.size());
    for (uint32_t begin = 0, end = 1; begin < count || lines.empty(); begin = end++) {
        while (end < count && breaks_[end] != LINEBREAK_MUSTBREAK) end++;
        std::ranges::move(paragraph(begin, std::min(end, count), width), std::back_inserter(lines));
    }
    if (endsLine_) lines.push_back({count, count, length_, length_, 0});
    return lines;
}

static uint32_t offsetOf(uint32_t glyph, const std::vector<Glyph>& glyphs, uint32_t length) {
    return glyph < glyphs.size() ? glyphs[glyph].offset : length;
}

/// As few lines as will do, which end where readers expect it and are about equally long.
std::vector<TextLine> ShapedText::paragraph(uint32_t begin, uint32_t end, float width) const {
    std::vector<TextLine> lines = breakLines(begin, end, width);
    if (lines.size() < 2 || std::ranges::any_of(lines, &TextLine::torn)) return lines;

    struct Place { ///< where a line may end
        uint32_t glyph;
        double oddness;
        float pen, inked; ///< the width of all that comes before, with and without the blanks at its end
    };
    std::vector<Place> places{{begin, 0, 0, 0}};
    float pen = 0, inked = 0;
    for (uint32_t i = begin; i < end; i++) {
        if (auto oddness = oddnessOf(breaks_[i]); i > begin && oddness) places.push_back({i, *oddness, pen, inked});
        pen += glyphs_[i].advance;
        if (!blank_[i]) inked = pen;
    }
    places.push_back({end, 0, pen, inked});

    struct Way { ///< to a place, in some number of lines
        double cost = std::numeric_limits<double>::infinity();
        size_t from = 0; ///< where its last line begins
    };
    const double usual = inked / float(lines.size());
    std::vector<std::vector<Way>> ways(lines.size() + 1, std::vector<Way>(places.size()));
    ways[0][0].cost = 0;
    for (size_t line = 1; line <= lines.size(); line++)
        for (size_t to = line; to < places.size(); to++)
            for (size_t from = to; from-- > 0;) {
                const double length = places[to].inked - places[from].pen;
                if (length > width + hairline) break;
                const double share = length / usual;
                const double cost = ways[line - 1][from].cost + share * share + places[to].oddness;
                if (cost < ways[line][to].cost) ways[line][to] = {cost, from};
            }

    size_t to = places.size() - 1;
    for (size_t line = lines.size(); line > 0; line--) {
        const Place &first = places[ways[line][to].from], &last = places[to];
        const float lineEnd = last.glyph == end ? pen : last.inked;
        lines[line - 1] = {first.glyph, last.glyph, offsetOf(first.glyph, glyphs_, length_),
                           offsetOf(last.glyph, glyphs_, length_), lineEnd - first.pen};
        to = ways[line][to].from;
    }
    return lines;
}

std::vector<TextLine> ShapedText::breakLines(uint32_t begin, uint32_t end, float width) const {
    std::vector<TextLine> lines;
    uint32_t start = begin, mayEnd = begin; // glyphs
    float pen = 0, inked = 0, widthAtMayEnd = 0;
    auto endLine = [&](uint32_t next, float lineWidth, bool torn = false) {
        lines.push_back(
            {start, next, offsetOf(start, glyphs_, length_), offsetOf(next, glyphs_, length_), lineWidth, torn});
        start = mayEnd = next;
        pen = inked = 0;
    };
    for (uint32_t i = begin; i < end; i++) {
        if (i > start && oddnessOf(breaks_[i])) {
            mayEnd = i;
            widthAtMayEnd = inked;
        }
        pen += glyphs_[i].advance;
        if (blank_[i]) continue;
        inked = pen;
        if (pen <= width + hairline) continue;
        if (mayEnd > start) {
            i = mayEnd;
            endLine(i--, widthAtMayEnd);
            continue;
        }
        uint32_t tear = i; // the word is longer than the line
        while (tear > start && glyphs_[tear].offset == glyphs_[tear - 1].offset) tear--;
        if (tear == start) continue;
        for (uint32_t k = tear; k <= i; k++) pen -= glyphs_[k].advance;
        i = tear;
        endLine(i--, pen, true);
    }
    endLine(end, pen);
    return lines;
}

} // namespace engine
