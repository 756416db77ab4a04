#pragma once

#include "engine/fields/EnumType.h"
#include "engine/math/Vector.h"

#include <optional>
#include <string>
#include <vector>

namespace engine {

/// A finger on the screen, or the mouse while its button is down. Positions are pixels from the lower left corner.
struct Touch {
    enum class Phase { Began, Moved, Still, Ended, Cancelled };
    int finger = 0; ///< the same from Began to Ended
    Phase phase = Phase::Began;
    Vec2 position, moved; ///< `moved` since the last frame
    Vec2 start;
    double startTime = 0; ///< on the engine clock
    bool over() const { return phase == Phase::Ended || phase == Phase::Cancelled; }
};

ENUM(Key, Back, Enter, Backspace, Delete, Left, Right, Home, End, SelectAll, Copy, Cut, Paste)

/// What the player did since the last frame. The window feeds it, or a played scenario in its place.
class Input {
public:
    static constexpr int mouse = -1;

    const std::vector<Touch>& touches() const { return touches_; }
    const Touch* touch(int finger) const;
    bool pressed(Key key) const; ///< went down in this frame
    const std::vector<Key>& keys() const { return keys_; }
    const std::string& typed() const { return typed_; } ///< UTF-8
    /// What a Chinese, Japanese or Korean keyboard has composed so far, if it is another than before. It comes after
    /// what was typed, and takes the place of what was composed until then.
    const std::optional<std::string>& composed() const { return composed_; }
    float wheel() const { return wheel_; }
    Vec2 pointer() const { return pointer_; } ///< where the mouse is, or the last touch was
    bool hovers() const { return hovers_; }   ///< the pointer is a mouse, which is somewhere without touching

    void feedTouch(int finger, Touch::Phase phase, Vec2 position) { fed_.push_back({finger, phase, position}); }
    void feedKey(Key key) { fedKeys_.push_back(key); }
    void feedText(const std::string& text);
    void feedComposed(const std::string& text);
    /// What has been composed stays as it is. False if there was nothing.
    bool endWord();
    void writeWord(); ///< as if its keyboard had
    void feedWheel(float turns) { fedWheel_ += turns; }
    void feedPointer(Vec2 position) {
        pointer_ = position;
        hovers_ = true;
    }

    /// A frame begins: what was fed becomes visible. A tap faster than a frame still begins in one and ends in the
    /// next.
    void next();

private:
    struct Fed {
        int finger;
        Touch::Phase phase;
        Vec2 position;
    };
    bool apply(const Fed& event);

    std::vector<Touch> touches_;
    std::vector<Fed> fed_;
    std::vector<Key> keys_, fedKeys_;
    std::string typed_, fedText_;
    std::optional<std::string> composed_, fedComposed_;
    std::string word_;      ///< being composed
    size_t wordAt_ = 0;     ///< where it belongs in the fed text
    std::string endedWord_; ///< some keyboards write it even so, as late as into the next field
    float wheel_ = 0, fedWheel_ = 0;
    Vec2 pointer_;
    bool hovers_ = false;
};

Input& input();

} // namespace engine
