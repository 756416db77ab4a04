#include "engine/device/Alert.h"

#include <SDL_messagebox.h>

namespace engine {

void alert(const std::string& title, const std::string& text) {
    SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, title.c_str(), text.c_str(), nullptr);
}

} // namespace engine
