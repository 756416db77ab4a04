#pragma once

#include "engine/fields/Error.h"
#include "engine/math/Vector.h"

#include <memory>
#include <string>

namespace engine {

/// Nobody can see a window here.
class NoDisplay : public Error {
public:
    using Error::Error;
};

/// The window of the game with its OpenGL ES 3 context, or a surface in memory when there is no display.
class Window {
public:
    struct Options {
        std::string title = "Fernhollow";
        int width = 720, height = 1280; ///< pixels; fewer, in the same shape, on a display that has no room for them
        bool offscreen = false;
    };
    /// Throws NoDisplay, or an Error when there is no OpenGL ES 3.
    explicit Window(const Options& options);
    ~Window();
    /// The size of a window that stands, with its title bar, in so much room.
    static Vec2 fitted(Vec2 wanted, Vec2 room);

    /// Feeds input() with what happened. False when the player closed the window.
    bool poll();
    /// As if the player had closed it.
    void close();
    /// Shows what was drawn.
    void present();
    /// The framebuffer that is shown: none (0) on most systems, one like others on an iPhone.
    unsigned framebuffer() const { return framebuffer_; }

    Vec2 size() const; ///< in pixels; may change while running
    void resize(int width, int height);
    /// What notches and rounded corners take from its left, bottom, right and top, in pixels.
    Vec4 insets() const { return insets_; }
    void setInsets(Vec4 insets) { insets_ = insets; } ///< told by a phone's own code when it starts or turns
    float dotsPerInch() const;                        ///< 0 when the display does not tell
    /// Keeps the display from going dark while nobody touches it.
    void stayAwake(bool awake);
    bool focused() const; ///< it has the player's attention
    /// The application went to the background, or came back, since the last poll.
    bool inBackground() const;
    /// The system has asked for memory since this was last called.
    bool takeMemoryWarning();

    void setClipboard(const std::string& text);
    std::string clipboard() const;
    /// Brings up the keyboard of a phone, and lets typed text reach input().
    void setTyping(bool on);
    /// Where on the screen the next letter comes, in pixels: words that are being composed are shown there.
    void setCaret(Vec2 lowerLeft, Vec2 size);

private:
    struct State;
    std::unique_ptr<State> state_;
    Vec4 insets_;
    unsigned framebuffer_ = 0;
};

/// The one window; throws when there is none yet.
Window& window();
bool hasWindow();

/// How often the graphics driver began anew. A phone may take it away while the game lies in the background; then it
/// has forgotten all that was made with it.
unsigned driverStarts();

} // namespace engine
