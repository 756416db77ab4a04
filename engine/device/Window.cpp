#include "engine/device/Window.h"

#include "engine/device/Input.h"

#include <GLES3/gl3.h>
#include <SDL.h>
#include <algorithm>
#include <cmath>
#include <optional>
#include <utility>

namespace engine {

static Window* currentWindow = nullptr;

Window& window() {
    if (!currentWindow) throw Error("there is no window");
    return *currentWindow;
}
bool hasWindow() { return currentWindow; }

static unsigned starts = 0;
unsigned driverStarts() { return starts; }

struct Window::State {
    SDL_Window* window = nullptr;
    SDL_GLContext context = nullptr;
    bool background = false, memoryIsShort = false;

    Vec2 pixels() const {
        int width = 0, height = 0;
        SDL_GL_GetDrawableSize(window, &width, &height);
        return {float(width), float(height)};
    }
    /// How many pixels wide and high one of the points is that the desktop counts in.
    Vec2 pixelsOfPoint() const {
        int width = 1, height = 1;
        SDL_GetWindowSize(window, &width, &height);
        return pixels() / Vec2{float(width), float(height)};
    }
    /// From window points, y down, to pixels, y up.
    Vec2 toPixels(float x, float y) const {
        Vec2 scale = pixelsOfPoint();
        return {x * scale.x, pixels().y - y * scale.y};
    }
    void handle(const SDL_Event& event);
    void handleMouse(const SDL_Event& event);
};

static bool isOffscreen() { return SDL_GetCurrentVideoDriver() == std::string_view("offscreen"); }

static SDL_Window* openWindow(const char* title, int width, int height) {
    return SDL_CreateWindow(title, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height,
                            SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
}

Vec2 Window::fitted(Vec2 wanted, Vec2 room) {
    constexpr float titleBar = 40; // above it, and as much below, as it opens in the middle
    float share = std::min({1.f, room.x / wanted.x, (room.y - 2 * titleBar) / wanted.y});
    return share > 0 ? Vec2{std::round(wanted.x * share), std::round(wanted.y * share)} : wanted;
}

/// In the middle of what the desktop's own bars leave free.
static SDL_Window* openOnDisplay(const Window::Options& options) {
    SDL_Rect room;
    if (isOffscreen() || SDL_GetDisplayUsableBounds(0, &room) != 0)
        return openWindow(options.title.c_str(), options.width, options.height);
    Vec2 size = Window::fitted({float(options.width), float(options.height)}, {float(room.w), float(room.h)});
    SDL_Window* window = openWindow(options.title.c_str(), int(size.x), int(size.y));
    if (window) SDL_SetWindowPosition(window, room.x + (room.w - int(size.x)) / 2, room.y + (room.h - int(size.y)) / 2);
    return window;
}

Window::Window(const Options& options)
    : state_(std::make_unique<State>()) {
    // Also where a desktop names its own driver to all programs.
    if (options.offscreen) SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "offscreen", SDL_HINT_OVERRIDE);
    SDL_SetHint(SDL_HINT_APP_NAME, options.title.c_str()); // the desktop tells who keeps it awake
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1"); // the system offers Chinese and Japanese words beside the caret
    SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1"); // or longer ones come in pieces
    SDL_SetHint(SDL_HINT_ORIENTATIONS, "Portrait PortraitUpsideDown");
    SDL_SetHint(SDL_HINT_ANDROID_TRAP_BACK_BUTTON, "1"); // or it would leave the game
    bool started = SDL_InitSubSystem(SDL_INIT_VIDEO) == 0;
    if (!started || (isOffscreen() && !options.offscreen)) {
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
        throw NoDisplay("There is no display here.");
    }
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    for (SDL_GLattr color : {SDL_GL_RED_SIZE, SDL_GL_GREEN_SIZE, SDL_GL_BLUE_SIZE}) SDL_GL_SetAttribute(color, 8);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 24);
    SDL_GL_SetAttribute(SDL_GL_STENCIL_SIZE, 8);
    state_->window = openOnDisplay(options);
    if (state_->window) state_->context = SDL_GL_CreateContext(state_->window);
    if (!state_->context)
        throw Error(std::string("The graphics driver doesn't offer OpenGL ES 3. Is it up to date? (") + SDL_GetError() +
                    ")");
    int shown = 0;
    glGetIntegerv(GL_FRAMEBUFFER_BINDING, &shown);
    framebuffer_ = unsigned(shown);
    SDL_GL_SetSwapInterval(1);
    setTyping(false); // which is on at first, and would open suggestions wherever a letter is pressed
    currentWindow = this;
    starts++;
}

Window::~Window() {
    currentWindow = nullptr;
    SDL_GL_DeleteContext(state_->context);
    SDL_DestroyWindow(state_->window);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

/// The letter that stands on a key. Where it is none of the Latin ones, as on a Russian keyboard, shortcuts lie where
/// they do on most others.
static SDL_Keycode latinLetter(const SDL_Keysym& key) {
    bool isElsewhere = key.sym > 0x7f && key.scancode >= SDL_SCANCODE_A && key.scancode <= SDL_SCANCODE_Z;
    return isElsewhere ? SDLK_a + (key.scancode - SDL_SCANCODE_A) : key.sym;
}

static std::optional<Key> keyOf(const SDL_Keysym& key) {
    if (key.mod & (KMOD_CTRL | KMOD_GUI)) {
        switch (latinLetter(key)) {
        case SDLK_a: return Key::SelectAll;
        case SDLK_c: return Key::Copy;
        case SDLK_x: return Key::Cut;
        case SDLK_v: return Key::Paste;
        default: return std::nullopt;
        }
    }
    switch (key.sym) {
    case SDLK_ESCAPE:
    case SDLK_AC_BACK: return Key::Back;
    case SDLK_RETURN:
    case SDLK_KP_ENTER: return Key::Enter;
    case SDLK_BACKSPACE: return Key::Backspace;
    case SDLK_DELETE: return Key::Delete;
    case SDLK_LEFT: return Key::Left;
    case SDLK_RIGHT: return Key::Right;
    case SDLK_HOME: return Key::Home;
    case SDLK_END: return Key::End;
    default: return std::nullopt;
    }
}

/// Some keyboards write a letter with it, too, which isn't meant; the word that they have composed is. Ctrl and Alt
/// together write signs.
static bool isShortcut(int modifiers) { return modifiers & KMOD_CTRL && !(modifiers & KMOD_ALT); }

void Window::State::handleMouse(const SDL_Event& event) {
    if (event.type == SDL_MOUSEMOTION) {
        Vec2 at = toPixels(float(event.motion.x), float(event.motion.y));
        if (event.motion.state & SDL_BUTTON_LMASK)
            input().feedTouch(Input::mouse, Touch::Phase::Moved, at);
        else
            input().feedPointer(at);
    } else if (event.button.button == SDL_BUTTON_LEFT) {
        input().feedTouch(Input::mouse, event.type == SDL_MOUSEBUTTONDOWN ? Touch::Phase::Began : Touch::Phase::Ended,
                          toPixels(float(event.button.x), float(event.button.y)));
    }
}

void Window::State::handle(const SDL_Event& event) {
    auto finger = [&](Touch::Phase phase) {
        Vec2 all = pixels();
        input().feedTouch(int(event.tfinger.fingerId & 0xffffff), phase,
                          {event.tfinger.x * all.x, (1 - event.tfinger.y) * all.y});
    };
    switch (event.type) {
    case SDL_MOUSEMOTION:
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP: return handleMouse(event);
    case SDL_FINGERDOWN: return finger(Touch::Phase::Began);
    case SDL_FINGERMOTION: return finger(Touch::Phase::Moved);
    case SDL_FINGERUP: return finger(Touch::Phase::Ended);
    case SDL_MOUSEWHEEL: return input().feedWheel(event.wheel.preciseY);
    case SDL_TEXTINPUT: return isShortcut(SDL_GetModState()) ? input().writeWord() : input().feedText(event.text.text);
    case SDL_TEXTEDITING: return input().feedComposed(event.edit.text);
    case SDL_TEXTEDITING_EXT: input().feedComposed(event.editExt.text); return SDL_free(event.editExt.text);
    case SDL_KEYDOWN:
        if (auto key = keyOf(event.key.keysym)) input().feedKey(*key);
        return;
    case SDL_RENDER_DEVICE_RESET: starts++; return;
    case SDL_APP_LOWMEMORY: memoryIsShort = true; return;
    case SDL_APP_DIDENTERBACKGROUND: background = true; return;
    case SDL_APP_WILLENTERFOREGROUND: background = false; return;
    case SDL_WINDOWEVENT:
        if (event.window.event == SDL_WINDOWEVENT_MINIMIZED) background = true;
        if (event.window.event == SDL_WINDOWEVENT_RESTORED) background = false;
        if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) input().writeWord();
        return;
    default: return;
    }
}

bool Window::poll() {
    bool isOpen = true;
    SDL_Event event;
    while (SDL_PollEvent(&event)) {
        isOpen &= event.type != SDL_QUIT;
        state_->handle(event);
    }
    return isOpen;
}

void Window::close() {
    SDL_Event event{.type = SDL_QUIT};
    SDL_PushEvent(&event);
}

void Window::present() { SDL_GL_SwapWindow(state_->window); }
Vec2 Window::size() const { return state_->pixels(); }

void Window::resize(int width, int height) {
    if (!isOffscreen()) return SDL_SetWindowSize(state_->window, width, height);
    // Without a display, a window never gets more pixels than it began with.
    SDL_Window* other = openWindow(SDL_GetWindowTitle(state_->window), width, height);
    if (!other || SDL_GL_MakeCurrent(other, state_->context) != 0) throw Error(SDL_GetError());
    SDL_DestroyWindow(std::exchange(state_->window, other));
}

float Window::dotsPerInch() const {
    if (isOffscreen()) return 0; // some versions of SDL make up a display then
    float dots = 0;
    return SDL_GetDisplayDPI(SDL_GetWindowDisplayIndex(state_->window), &dots, nullptr, nullptr) == 0 ? dots : 0;
}

void Window::stayAwake(bool awake) { awake ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver(); }

bool Window::focused() const { return SDL_GetWindowFlags(state_->window) & SDL_WINDOW_INPUT_FOCUS; }

/// Nobody sees it when the last display is unplugged or off. SDL crashes if it is to show a picture then.
bool Window::inBackground() const { return state_->background || SDL_GetNumVideoDisplays() == 0; }

bool Window::takeMemoryWarning() { return std::exchange(state_->memoryIsShort, false); }

void Window::setClipboard(const std::string& text) { SDL_SetClipboardText(text.c_str()); }

std::string Window::clipboard() const {
    char* text = SDL_GetClipboardText();
    std::string copy = text ? text : "";
    SDL_free(text);
    return copy;
}

void Window::setTyping(bool on) {
    if (input().endWord() || !on) SDL_StopTextInput();
    if (on) SDL_StartTextInput();
}

void Window::setCaret(Vec2 lowerLeft, Vec2 size) {
    Vec2 scale = state_->pixelsOfPoint(), points = size / scale;
    float top = state_->pixels().y - lowerLeft.y - size.y;
    SDL_Rect place{int(lowerLeft.x / scale.x), int(top / scale.y), int(std::ceil(points.x)), int(std::ceil(points.y))};
    SDL_SetTextInputRect(&place);
}

} // namespace engine
