#pragma once

#include "engine/motion/Motion.h"
#include "engine/motion/Property.h"

namespace engine {

ENUM(TweenKind, Move, Scale, Rotate, Size, Color, Fade)

/// A motion that a template describes and code finds by its id, or that plays by itself:
///     <Tween id="Show" kind="Move" from="0 -60" duration="0.3" ease="OutBack"/>
/// It can be played any number of times, also before its object was ever shown.
class Tween : public Component {
public:
    FIELDS(Tween, id, kind, from, to, delay, duration, ease, rounds, loop, autoplay, finished, own_)

    std::string id;
    TweenKind kind = TweenKind::Move;
    /// Numbers or a colour. A place counts from where the template puts the object. Left out it is the template's own
    /// value, "current" is what the object has when the delay is over.
    std::string from, to;
    float delay = 0, duration = 0.3f;
    Ease ease = Ease::OutQuad;
    int rounds = 1; ///< -1 is for ever
    Loop loop = Loop::Restart;
    bool autoplay = false; ///< when the object is first shown
    Event<> finished;

    void reset(); ///< stands at its start and does not play
    void restart();
    void pause() { motion_.pause(); }
    void resume() { motion_.resume(); }
    void finish();
    bool playing() const { return motion_.playing(); }
    float length() const { return delay + duration; }

protected:
    void onFieldsSet() override;
    void onCreate() override;

private:
    Property findProperty() const;
    Vec4 valueOf(const std::string& text) const;
    void show(float share);

    std::optional<Vec4> own_; ///< what the template gave the object
    std::optional<Property> property_;
    Vec4 start_, end_;
    bool startFollows_ = false; ///< once the delay is over
    Motion motion_;
};

} // namespace engine
