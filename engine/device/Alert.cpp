#include "engine/device/Alert.h"

#include <SDL_messagebox.h>

namespace engine {

void alert(const std::string& title, std::string text) {
    // Some systems show each line whole, and cut off what the display has no room for.
    constexpr int lettersOfLine = 50;
    int letters = 0;
    for (char& letter : text) {
        if (letter == ' ' && letters > lettersOfLine) letter = '\n';
        letters = letter == '\n' ? 0 : letters + 1;
    }
    SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, title.c_str(), text.c_str(), nullptr);
}

} // namespace engine
