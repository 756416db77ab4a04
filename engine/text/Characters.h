#pragma once

#include <cstdint>
#include <string_view>
#include <vector>

namespace engine {

/// A code point of a UTF-8 text, and the byte at which it begins.
struct CodePoint {
    char32_t value;
    uint32_t offset;
};

/// Broken bytes are read as U+FFFD.
std::vector<CodePoint> codePoints(std::string_view text);

/// The bytes at which characters begin, as a reader counts them: a letter with its accents is one, a family of emoji
/// another. Places in a text are cut and edited only there.
std::vector<uint32_t> characterStarts(std::string_view text);

/// Whether it ends a line or turns it around, and so has no place in one that somebody wrote.
bool steersText(char32_t character);
/// False for spaces, and for what only joins or marks other letters.
bool leavesInk(char32_t character);
/// Whether a reader sees nothing: it is empty, or all spaces and the like.
bool isBlank(std::string_view text);

/// Lengths that the game's rules and its server count in: a code point is one unit, or two beyond U+FFFF.
size_t utf16Length(std::string_view text);
/// The longest beginning of at most `units` that ends between two characters.
std::string_view firstUtf16(std::string_view text, size_t units);

} // namespace engine
