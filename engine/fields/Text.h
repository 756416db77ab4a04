#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Numbers read and written here never depend on the device's language.

std::string_view trimmed(std::string_view text);
/// The pieces between separators; an empty text has one empty piece.
std::vector<std::string_view> split(std::string_view text, char separator);
std::string lowerCase(std::string_view text); ///< of A to Z alone
bool equalIgnoringCase(std::string_view a, std::string_view b);

void appendUtf8(std::string& text, uint32_t codePoint);

/// Decimal or 0x…; throws an Error when the text is anything else or out of range.
int64_t parseInteger(std::string_view text);
double parseReal(std::string_view text);

std::string toText(int64_t value);
/// The shortest text that reads back as the same value: 0.1, not 0.1000000015.
std::string toText(float value);
std::string toText(double value);

} // namespace engine
