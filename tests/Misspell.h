#pragma once

#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>

/// Overwrites the first place in a file that has the word.
inline void misspell(const std::filesystem::path& path, const std::string& word, const std::string& wrong) {
    std::fstream file(path);
    size_t place = std::string(std::istreambuf_iterator(file), {}).find(word);
    ASSERT_NE(place, std::string::npos) << word;
    file.seekp(std::streamoff(place)) << wrong;
}
