/*
 * Gives each test a sound manager made from its template, and time that moves only in undrawn
 * frames of 0.05 seconds. Events are written as component text, turned into templates and played
 * through the manager.
 */
#pragma once

#include "engine/app/App.h"
#include "game/framework/sound/SoundManager.h"
#include "tests/game/TestTemplate.h"

#include <gtest/gtest.h>

/// The game's own sound manager, and sound events that a test writes itself.
class SoundTest : public testing::Test {
protected:
    using AudioEvent = Pebblestone::Sound::AudioEvent;
    using AudioSample = Pebblestone::Sound::AudioSample;

    SoundManager& sounds = Asset<Template>::find("sound-manager")->make<SoundManager>();

    SoundTest() { frame(); }
    ~SoundTest() override {
        sounds.object().destroyNow();
        frame();
    }

    static void frame() { runFrame(0.05f, Drawing::Off); }
    static void pass(float seconds) {
        // Adding a half rounds to the nearest whole frame, so 0.2 seconds are four frames even if
        // the division falls just short of 4.
        for (int i = int(seconds / 0.05f + 0.5f); i > 0; i--) frame();
    }

    /// "tap" lasts a tenth of a second, "fire" twenty.
    static Asset<Template> event(const std::string& components) {
        static int made = 0;
        std::string text = components;
        // The quotes belong to the search word; the path put in has none right before its last
        // part, so the loop ends.
        for (auto [word, clip] : {std::pair{"'tap'", "'sounds/ui/tap'"}, {"'fire'", "'sounds/ambience/fire'"}})
            for (size_t at; (at = text.find(word)) != std::string::npos;) text.replace(at, strlen(word), clip);
        return testTemplate("test-sound-" + std::to_string(made++), "<object>" + text + "</object>");
    }

    std::vector<Ref<AudioSample>> playing() const { return sounds.object().findAll<AudioSample>(Hidden::Skip); }
};
