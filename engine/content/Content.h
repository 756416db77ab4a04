#pragma once

#include <filesystem>
#include <map>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

/// The files that the game reads, by their path below the content folders. Letter case does not matter.
class Content {
public:
    /// Files of a folder added later win over those of the same path added earlier.
    void addFolder(const std::filesystem::path& folder);

    bool has(std::string_view path) const;
    /// None when there is no such file.
    std::optional<std::string> read(std::string_view path) const;
    /// The real file behind a path, for libraries that open files themselves.
    std::optional<std::filesystem::path> file(std::string_view path) const;
    /// The path of the one file of that name in `folder` or any folder below it; none when there is none. Throws when
    /// several have the name.
    std::optional<std::string> findBelow(std::string_view folder, std::string_view fileName) const;
    /// The paths of all files below a folder, sorted.
    std::vector<std::string> list(std::string_view folder) const;

private:
    std::map<std::string, std::filesystem::path, std::less<>> files_; ///< by path in lower case
    std::map<std::string, std::set<std::string>, std::less<>> named_; ///< those paths by file name
};

Content& content();

} // namespace engine
