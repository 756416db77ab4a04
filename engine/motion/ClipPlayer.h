#pragma once

#include "engine/motion/Puppet.h"

namespace engine {

/// Plays one clip after another on the parts of its object: on screens, flags, fires.
class ClipPlayer : public Component {
public:
    FIELDS(ClipPlayer, clip_, speed, eachTime, puppet_)

    float speed = 1;       ///< below 0 it plays backwards
    bool eachTime = false; ///< that it is shown, it begins anew

    /// From its start, or from its end when it plays backwards. Also on a hidden object, where it waits to be shown.
    void play(Asset<Clip> clip, float speed = 1);
    void stop() { playing_ = false; } ///< the parts stay where they are
    bool playing() const { return playing_; }

    const Asset<Clip>& clip() const { return clip_; }
    /// 0 at the start of the clip, 1 at its end; beyond that in further rounds.
    float progress() const;

protected:
    void onFieldsSet() override;
    void onEnable() override;
    void onAnimate() override;

private:
    Asset<Clip> clip_; ///< what a template names plays by itself
    Puppet puppet_;
    double time_ = 0;
    bool playing_ = false;
};

} // namespace engine
