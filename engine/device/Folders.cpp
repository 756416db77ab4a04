#include "engine/device/Folders.h"

#include "engine/fields/Error.h"
#include "engine/fields/Text.h"

#include <SDL_error.h>
#include <SDL_filesystem.h>
#include <SDL_stdinc.h>
#include <cstdlib>
#include <fstream>
#include <memory>
#include <string>

namespace engine {

static std::filesystem::path chosen;

void keepFilesIn(const std::filesystem::path& folder) { chosen = folder; }

static std::filesystem::path made(const std::filesystem::path& folder) {
    std::filesystem::create_directories(folder);
    return folder;
}

std::filesystem::path dataFolder() {
    if (!chosen.empty()) return made(chosen);
    // Desktops agree that only a whole path counts. SDL would take an empty one for the root of the disk.
    const char *given = SDL_getenv("XDG_DATA_HOME"), *home = SDL_getenv("HOME");
    if (given && *given != '/' && home)
        SDL_setenv("XDG_DATA_HOME", (home + std::string("/.local/share")).c_str(), true);
    std::unique_ptr<char, decltype(&SDL_free)> folder(SDL_GetPrefPath("", "Fernhollow"), SDL_free);
    if (!folder)
        throw Error(std::string("The folder for the save can't be made. Is the disk full or read-only? (") +
                    SDL_GetError() + ")");
    return folder.get();
}

std::filesystem::path cacheFolder() { return made(dataFolder() / "cache"); }

void emptyCache() {
    std::error_code stays; // what can't be removed does no harm
    for (const auto& entry : std::filesystem::directory_iterator(cacheFolder(), stays))
        std::filesystem::remove_all(entry.path(), stays);
}

/// The desktop names it in the language of its owner, and notes in a file how.
static std::filesystem::path desktopPictures(const std::string& home) {
    const char* settings = std::getenv("XDG_CONFIG_HOME");
    std::ifstream notes((settings && *settings ? settings : home + "/.config") + "/user-dirs.dirs");
    constexpr std::string_view inHome = "$HOME/";
    for (std::string line; std::getline(notes, line);) {
        if (!line.starts_with("XDG_PICTURES_DIR=\"")) continue;
        const std::string_view folder = split(line, '"')[1];
        return std::filesystem::path(home) / folder.substr(folder.starts_with(inHome) ? inHome.size() : 0);
    }
    return std::filesystem::path(home) / "Pictures";
}

std::filesystem::path picturesFolder() {
    const char* home = std::getenv("HOME");
    return made(home && chosen.empty() ? desktopPictures(home) / "Fernhollow" : dataFolder() / "pictures");
}

} // namespace engine
