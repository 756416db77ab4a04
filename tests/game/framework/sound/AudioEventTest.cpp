/*
 * Plays audio events and looks at the samples that result: which layer is picked, what happens at
 * the voice limit, and how samples fade, loop and follow each other. Where several sound at once,
 * a distinct pitch serves as a name tag. Cases that follow one another in a loop have to start in
 * silence, or samples of the case before would be counted too.
 */
#include "engine/audio/AudioSource.h"
#include "tests/game/framework/sound/SoundTest.h"

#include <set>

namespace {

class AudioEventTest : public SoundTest {
protected:
    /// Of all that plays, the lowest first.
    std::multiset<int> pitches() const {
        std::multiset<int> all;
        for (const Ref<AudioSample>& sample : playing()) all.insert(int(sample->audioSource->pitch));
        return all;
    }
};

} // namespace

TEST_F(AudioEventTest, PicksLayersByWeightAndNeverRepeats) {
    struct Case {
        const char* settings;
        std::array<float, 3> weights, shares;
        bool repeats;
    };
    // Weights that are all 0 mean equal chances. In the last case the first layer may not follow
    // itself, so the other two, both at 0, share every second turn, and then the first wins again
    // with its 2: shares of 0.5, 0.25 and 0.25.
    for (const Case& c :
         std::initializer_list<Case>{{"", {0, 0, 0}, {1 / 3.f, 1 / 3.f, 1 / 3.f}, true},
                                     {"", {1, 0, 3}, {0.25f, 0, 0.75f}, true},
                                     {"randomNoRepeat='true'", {1, 1, 0}, {0.5f, 0.5f, 0}, false},
                                     {"randomNoRepeat='true'", {2, 0, 0}, {0.5f, 0.25f, 0.25f}, false}}) {
        std::string text = "<AudioEvent " + std::string(c.settings) + "/>";
        for (float weight : c.weights) text += "<AudioLayer clip='tap' random='" + std::to_string(weight) + "'/>";
        auto instance = sounds.LoadEvent(event(text))->audioInstance;
        std::array<int, 3> counts{};
        // No layer has this index, so the first pick is never taken for a repeat.
        size_t last = 3;
        constexpr int times = 3000;
        for (int i = 0; i < times; i++) {
            instance->ForcePlay2D();
            auto now =
                std::ranges::find(instance->layers, playing().at(0)->curPlayedLayer()) - instance->layers.begin();
            counts[size_t(now)]++;
            EXPECT_TRUE(c.repeats || size_t(now) != last);
            last = size_t(now);
            instance->Stop();
        }
        // With 3000 draws the standard deviation of a share is below 0.01, so 0.04 leaves enough
        // room for chance.
        for (size_t i = 0; i < 3; i++) EXPECT_NEAR(float(counts[i]) / times, c.shares[i], 0.04f) << text << i;
    }
}

TEST_F(AudioEventTest, AtItsLimitAVoiceIsFreedOrNothingPlays) {
    struct Case {
        const char *style, *left;
    };
    // The voice with pitch 9 belongs to another event. StealLowest frees that one, so three voices
    // of the limited event remain despite its maximum of 2.
    for (const Case& c :
         std::initializer_list<Case>{{"StealOldest", "2 3 9 "}, {"PreventNew", "1 2 9 "}, {"StealLowest", "1 2 3 "}}) {
        sounds.PlayEvent(event("<AudioEvent priority='7'/><AudioLayer clip='fire' pitch='9'/>"));
        auto prefab = event("<AudioEvent maxPlaybackCount='2' style='" + std::string(c.style) +
                            "'/><AudioLayer clip='fire'/><AudioLayer clip='fire'/>");
        for (float pitch : {1, 2, 3}) {
            // A frame between the starts gives the voices different ages.
            frame();
            auto instance = sounds.LoadEvent(prefab)->audioInstance;
            // Either layer may be picked, so both get the pitch.
            for (auto& layer : instance->layers) layer->pitch = pitch;
            instance->ForcePlay2D();
        }
        std::string left;
        for (int pitch : pitches()) left += std::to_string(pitch) + " ";
        EXPECT_EQ(left, c.left) << c.style;
        sounds.StopAllSamples();
        pass(0.2f);
        EXPECT_TRUE(playing().empty());
    }
}

TEST_F(AudioEventTest, PlayersFadeAndReturn) {
    struct Case {
        const char* what;
        const char* layer;
        float stopAt;               ///< seconds; 0 is never
        std::vector<float> volumes; ///< after each half second, until the player is back
    };
    // The volumes fit a "fire" clip of 20 seconds: from 18 on, one second fades in and one fades
    // out; from 16 on at double speed, the remaining four take two. The one stopped without a
    // fade-out time is gone by the next look.
    for (const Case& c : std::initializer_list<Case>{
             {"a short one", "clip='tap'", 0, {}},
             {"in and out", "clip='fire' startOffset='18' fadeInTime='1' fadeOutTime='1'", 0, {0.5f, 1, 0.5f, 0}},
             {"fast", "clip='fire' startOffset='16' pitch='2' volume='0.6'", 0, {0.6f, 0.6f, 0.6f, 0.6f}},
             {"stopped", "clip='fire' fadeOutTime='1' loop='true'", 1, {1, 1, 0.5f, 0}},
             {"stopped while it comes", "clip='fire' fadeInTime='2'", 0.5f, {0.25f}},
             {"delayed", "clip='tap' triggerDelay='0.7'", 0, {1}}}) {
        auto container = sounds.PlayEvent(event("<AudioEvent/><AudioLayer " + std::string(c.layer) + "/>"));
        std::vector<float> volumes;
        for (float time = 0.5f; time < 4; time += 0.5f) {
            pass(0.5f);
            if (playing().empty()) break;
            volumes.push_back(playing()[0]->audioSource->volume);
            // Steps of 0.5 are exact in floating point, so == can be relied on.
            if (time == c.stopAt) container->Stop();
        }
        ASSERT_EQ(volumes.size(), c.volumes.size()) << c.what;
        for (size_t i = 0; i < volumes.size(); i++) EXPECT_NEAR(volumes[i], c.volumes[i], 0.08f) << c.what << i;
        EXPECT_EQ(container->audioInstance->layers[0]->playingSamples, 0) << c.what;
    }
}

TEST_F(AudioEventTest, LoopsKeepOneMeasure) {
    for (int i = 0; i < 2; i++) {
        sounds.PlayEvent(event("<AudioEvent/><AudioLayer clip='fire' loop='true' inTime='true'/>"));
        pass(3);
    }
    EXPECT_NEAR(playing().at(0)->audioSource->time(), playing().at(1)->audioSource->time(), 0.06f);
}

TEST_F(AudioEventTest, ASequenceGoesFromLayerToLayer) {
    for (bool all : {false, true}) {
        sounds.PlayEvent(event("<AudioEventSequence playAll='" + std::string(all ? "true" : "false") +
                               "'/><AudioLayer clip='fire' fadeOutTime='5'/><AudioLayer clip='fire'/>"));
        pass(14);
        // With playAll both layers sound from the start. Otherwise the second is already there but
        // waits for second 15, so at 16 it has played for 1.
        EXPECT_EQ(playing().at(1)->audioSource->waits(), !all);
        pass(2);
        EXPECT_NEAR(playing().at(1)->audioSource->time(), all ? 16 : 1, 0.1f) << "the first fades from 15 seconds on";
        sounds.StopAllSamples();
        // Longer than the 5 seconds in which the first layer fades out.
        pass(6);
    }
}
