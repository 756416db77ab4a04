#include "engine/device/Folders.h"

#include "engine/fields/Error.h"

#include <SDL_filesystem.h>
#include <SDL_stdinc.h>
#include <memory>

namespace engine {

static std::filesystem::path chosen;

const std::filesystem::path& dataFolder() {
    if (chosen.empty()) {
        std::unique_ptr<char, decltype(&SDL_free)> folder(SDL_GetPrefPath("", "Fernhollow"), SDL_free);
        if (!folder) throw Error("there is no folder for what the game saves");
        chosen = folder.get();
    }
    return chosen;
}

void setDataFolder(const std::filesystem::path& folder) {
    std::filesystem::create_directories(folder);
    chosen = folder;
}

} // namespace engine
