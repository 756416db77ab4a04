#pragma once

#include "engine/motion/Tween.h"

namespace engine {

/// All tweens of one id, which are played together: TweenGroup(object(), "Show").restart()
class TweenGroup {
public:
    TweenGroup() = default;
    /// The tweens of that id on the object and all below it, hidden ones too.
    TweenGroup(const Object& object, std::string_view id);
    static TweenGroup ofObjectAlone(const Object& object, std::string_view id);

    void reset();   ///< all stand at their start and do not play
    void restart(); ///< from their start, delays included
    void pause();
    void finish();
    bool playing() const; ///< any of them
    /// The seconds until the last has ended, rounds not counted; 0 without any.
    float length() const;
    const std::vector<Ref<Tween>>& all() const { return all_; }

private:
    std::vector<Ref<Tween>> all_;
};

} // namespace engine
