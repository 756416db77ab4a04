/*
 * Small text helpers: cutting, ASCII case, UTF-8, and conversion between numbers and text. Parsing
 * throws an Error unless the whole text is a number; printing doesn't depend on the locale.
 */
#include "engine/fields/Text.h"

#include "engine/fields/Error.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <fast_float/fast_float.h> // the std::from_chars of phones knows no reals

namespace engine {

// The result, like the pieces of split, looks into the given text and is valid no longer than it.
std::string_view trimmed(std::string_view text) {
    constexpr std::string_view blank = " \t\r\n";
    size_t first = text.find_first_not_of(blank);
    return first == std::string_view::npos ? "" : text.substr(first, text.find_last_not_of(blank) - first + 1);
}

// Empty pieces are kept: "a,,b" gives three, and an empty text gives one.
std::vector<std::string_view> split(std::string_view text, char separator) {
    std::vector<std::string_view> pieces;
    for (size_t start = 0;;) {
        size_t end = text.find(separator, start);
        pieces.push_back(text.substr(start, end - start));
        if (end == std::string_view::npos) return pieces;
        start = end + 1;
    }
}

// Changes ASCII letters only, so the bytes of UTF-8 sequences stay intact.
static char lower(char c) { return c >= 'A' && c <= 'Z' ? char(c + 32) : c; }

std::string lowerCase(std::string_view text) {
    std::string result(text);
    std::transform(result.begin(), result.end(), result.begin(), lower);
    return result;
}

bool equalIgnoringCase(std::string_view a, std::string_view b) {
    return std::equal(a.begin(), a.end(), b.begin(), b.end(), [](char x, char y) { return lower(x) == lower(y); });
}

// Expects a code point up to 0x10ffff. `more` counts the bytes after the first, each holding six
// bits: 0xe9 becomes 0xc3 0xa9.
void appendUtf8(std::string& text, uint32_t c) {
    if (c < 0x80) {
        text += char(c);
        return;
    }
    int more = c < 0x800 ? 1 : c < 0x10000 ? 2 : 3;
    constexpr uint32_t first[] = {0, 0xc0, 0xe0, 0xf0};
    text += char(first[more] | c >> 6 * more);
    while (more--) text += char(0x80 | (c >> 6 * more & 0x3f));
}

// from_chars stops at the first character that doesn't fit, so the end is compared too; "12x"
// would otherwise pass as 12.
static int64_t parseInteger(std::string_view text, int base) {
    int64_t value = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value, base);
    if (text.empty() || error != std::errc() || end != text.data() + text.size())
        throw Error("'" + std::string(text) + "' is no whole number");
    return value;
}

int64_t parseInteger(std::string_view text) {
    return text.starts_with("0x") ? parseInteger(text.substr(2), 16) : parseInteger(text, 10);
}

double parseReal(std::string_view text) {
    double value = 0;
    auto [end, error] = fast_float::from_chars(text.data(), text.data() + text.size(), value);
    if (text.empty() || error != std::errc() || end != text.data() + text.size() || !std::isfinite(value))
        throw Error("'" + std::string(text) + "' is no number");
    return value;
}

// Without a given precision, to_chars writes the fewest digits that read back as the same value,
// at most 24 characters for these types.
template <class T> static std::string print(T value) {
    char buffer[32];
    return {buffer, std::to_chars(buffer, buffer + sizeof buffer, value).ptr};
}

std::string toText(int64_t value) { return print(value); }
std::string toText(float value) { return print(value); }
std::string toText(double value) { return print(value); }

} // namespace engine
