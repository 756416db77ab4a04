#pragma once

#include "engine/motion/timeline/Track.h"

namespace engine {

ENUM(AtEnd, Stop, Pause, Repeat)

/// Something that a timeline calls when its time has come: <signal at="3" call="openGate"/>
struct Signal {
    float at = 0;
    Event<> call;
    FIELDS(Signal, at, call)
};

/// Plays a timeline: the tracks on its object and below it, and its own signals. It stops when its object is hidden.
class Director : public Component {
public:
    FIELDS(Director, autoplay, speed, inGameTime, atEnd, seconds, signal, played, paused, stopped)
    OPERATIONS(Director, play, pause, stop)

    bool autoplay = false; ///< each time it is shown
    float speed = 1;
    bool inGameTime = false; ///< instead of the engine's
    AtEnd atEnd = AtEnd::Stop;
    float seconds = 0; ///< the least that it lasts; it never ends before its last clip and signal
    std::vector<Signal> signal;
    Event<> played, paused, stopped;

    /// On from where it is. Also on a hidden object, where it waits to be shown.
    void play();
    void pause(); ///< and holds all as it is
    void stop();  ///< and goes back to its start; what its tracks have moved stays there
    bool playing() const { return state_ == State::Playing; }

    float length() const;
    double time() const { return time_; }
    /// Shows another moment at once and holds it unless it plays. Signals on the way are left out.
    void setTime(double time);
    /// Goes on to a moment, with all signals before it.
    void runTo(double time);

protected:
    void onFieldsSet() override;
    void onEnable() override;
    void onFrame() override;
    void onDisable() override { stop(); }

private:
    enum class State { Stopped, Playing, Paused };

    void rewind() { time_ = 0, nextSignal_ = 0; }
    void show();

    std::vector<Ref<Track>> tracks_;
    State state_ = State::Stopped;
    double time_ = 0;
    size_t nextSignal_ = 0;
    int startedIn_ = 0; ///< frame
};

} // namespace engine
