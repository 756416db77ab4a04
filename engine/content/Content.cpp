/*
 * Indexes the files below the content folders and answers from that index; only read() opens a
 * file. addFolder() fills two maps, one by path and one by file name, with keys in lower case, and
 * the lookups lower what they are asked for in the same way. A file that appears on disk later
 * stays unknown until its folder is added again.
 */
#include "engine/content/Content.h"

#include "engine/fields/Error.h"
#include "engine/fields/Text.h"

#include <fstream>

namespace engine {

namespace fs = std::filesystem;

Content& content() {
    static Content content;
    return content;
}

void Content::addFolder(const fs::path& folder) {
    std::error_code none;
    // With the error code, a folder that isn't there gives an empty loop instead of an exception.
    for (auto& entry : fs::recursive_directory_iterator(folder, none)) {
        if (!entry.is_regular_file()) continue;
        std::string path = lowerCase(entry.path().lexically_relative(folder).generic_string());
        // A set, so a path that several folders contain counts once and is no clash for
        // findBelow().
        named_[lowerCase(entry.path().filename().string())].insert(path);
        files_[std::move(path)] = entry.path();
    }
}

std::optional<std::string> Content::findBelow(std::string_view folder, std::string_view fileName) const {
    auto named = named_.find(lowerCase(fileName));
    if (named == named_.end()) return std::nullopt;
    // The slash keeps the folder "ui" from matching "uikit/a.png".
    std::string prefix = lowerCase(folder) + "/";
    const std::string* found = nullptr;
    for (const std::string& path : named->second) {
        if (!path.starts_with(prefix)) continue;
        if (found) throw Error("both " + *found + " and " + path + " are called " + std::string(fileName));
        found = &path;
    }
    return found ? std::optional(*found) : std::nullopt;
}

std::optional<fs::path> Content::file(std::string_view path) const {
    auto found = files_.find(lowerCase(path));
    return found == files_.end() ? std::nullopt : std::optional(found->second);
}

bool Content::has(std::string_view path) const { return files_.contains(lowerCase(path)); }

std::optional<std::string> Content::read(std::string_view path) const {
    auto found = file(path);
    if (!found) return std::nullopt;
    // Opened at its end, so that tellg() gives the size.
    std::ifstream stream(*found, std::ios::binary | std::ios::ate);
    if (!stream) return std::nullopt;
    std::string bytes(size_t(stream.tellg()), '\0');
    if (!stream.seekg(0).read(bytes.data(), std::ssize(bytes))) return std::nullopt;
    return bytes;
}

std::vector<std::string> Content::list(std::string_view folder) const {
    std::string prefix = lowerCase(folder) + "/";
    std::vector<std::string> paths;
    // The map is sorted, so all paths with the prefix stand together from here on.
    for (auto entry = files_.lower_bound(prefix); entry != files_.end() && entry->first.starts_with(prefix); ++entry)
        paths.push_back(entry->first);
    return paths;
}

} // namespace engine
