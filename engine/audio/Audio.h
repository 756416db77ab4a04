#pragma once

#include "engine/audio/AudioListener.h"
#include "engine/audio/AudioSource.h"
#include "engine/audio/Voice.h"

#include <AL/alc.h>
#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>

namespace engine {

/// Lets the sources that play be heard, at most a few at a time: those that matter most, then the loudest. Until it is
/// opened all goes its way in silence, as in played scenarios.
class Audio {
public:
    ~Audio();

    /// Through the speakers. Without a sound card it stays silent.
    void open();
    /// Interrupts all sound while the application sleeps.
    void setPaused(bool paused);

    /// For tests that listen: hear() gives the next moment, left and right in turn, `memoryRate` of each a second.
    void openInMemory();
    std::vector<float> hear(float seconds);
    static constexpr int memoryRate = 44100;
    std::vector<std::string> heard() const; ///< the clips of all sources that are loud enough

    /// Once a frame, after all that moves.
    void step();

private:
    friend AudioSource;
    friend AudioListener;

    void add(AudioSource& source);
    void silence(std::shared_ptr<Voice>& voice);
    void begin(ALCdevice* device, const int* attributes);
    void close();
    bool isLost() const; ///< the speakers were pulled out, or the system's sound began anew
    Voice::Shape shapeOf(const AudioSource& source) const;
    void sound(AudioSource& source, const Voice::Shape& shape);
    void feedStreams();

    std::vector<Ref<AudioSource>> playing_;
    Ref<AudioListener> listener_;
    std::deque<std::pair<double, std::shared_ptr<Voice>>> fading_; ///< until when

    ALCdevice* device_ = nullptr;
    ALCcontext* context_ = nullptr; ///< none while silent
    double opened_ = 0;             ///< when lost speakers were last looked for

    std::mutex lock_; ///< for what follows
    std::vector<std::weak_ptr<Voice>> streams_;
    bool streamWaits_ = false, closing_ = false;
    std::condition_variable woken_;
    std::thread feeder_;
};

Audio& audio();

} // namespace engine
