/*
 * Runs an emitter through frames of fixed length without drawing them and looks at the particles
 * in flight. The fixture hangs the emitter below `place`, so a test can move the parent and see
 * what follows it. Tests set the emitter's fields, start it with play() or by showing its object,
 * let time pass with wait() and then count.
 */
#include "engine/particles/Emitter.h"

#include "engine/app/App.h"
#include "engine/render/MeshRenderer.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

class EmitterTest : public testing::Test {
protected:
    Object& place = Object::make("place");
    Emitter& emitter = Object::make("emitter", &place).add<Emitter>();

    ~EmitterTest() override { place.destroyNow(); }

    void wait(float seconds, int framesPerSecond = 60) {
        // Rounded, so that a product just below a whole number loses no frame: 0.7 s at 60 frames
        // a second are 42.
        for (int i = 0; i < int(std::lround(seconds * float(framesPerSecond))); i++)
            runFrame(1 / float(framesPerSecond), Drawing::Off);
    }
    size_t count() { return emitter.particles().size(); }
};

} // namespace

TEST_F(EmitterTest, GivesOffAsManyAtAnyRateOfFrames) {
    emitter.rate = 30;
    emitter.life = {2, 2};
    for (int framesPerSecond : {10, 60, 144}) {
        emitter.play();
        // Throws away what the rate before left, or the ages below would come from two rates.
        emitter.clear();
        emitter.play();
        wait(5, framesPerSecond);
        // 30 a second that live 2 s make 60. After 5 s the number has long levelled off.
        EXPECT_NEAR(count(), 60, 3) << framesPerSecond;
        // Particles of one frame must not fly in a lump.
        std::vector<float> ages;
        for (const Particle& particle : emitter.particles()) ages.push_back(particle.age);
        std::sort(ages.begin(), ages.end());
        // At 10 frames a second three are born in each frame. With one age for the three, the gaps
        // would be 0, 0 and 0.1 instead of 0.033.
        for (size_t i = 1; i < ages.size(); i++) EXPECT_NEAR(ages[i] - ages[i - 1], 1 / 30.f, 0.01f);
    }
}

TEST_F(EmitterTest, BurstsOnceOrEachRound) {
    emitter.rate = 0;
    emitter.burst = 7;
    emitter.life = {0.6f, 0.6f};
    emitter.loops = false;
    emitter.play();
    // The burst belongs to play() itself; no frame has run yet.
    EXPECT_EQ(count(), 7);
    wait(0.7f);
    EXPECT_TRUE(emitter.alive()) << "its round still lasts";
    wait(0.5f);
    EXPECT_FALSE(emitter.alive());
    emitter.loops = true;
    emitter.play();
    wait(3.1f);
    // Seven, not a multiple: those of earlier rounds died after 0.6 s.
    EXPECT_EQ(count(), 7);
}

TEST_F(EmitterTest, StopsAndClearsWithAllBelowIt) {
    Emitter& smoke = Object::make("smoke", &emitter.object()).add<Emitter>();
    smoke.warm = true;
    smoke.life = {3, 3};
    emitter.play();
    EXPECT_NEAR(smoke.particles().size(), 30, 2) << "it begins as if it had been there before";
    // Ten a second with a life of 3 s make 30; one second without new ones leaves 20.
    emitter.stop();
    wait(1);
    EXPECT_NEAR(smoke.particles().size(), 20, 2) << "those that fly live on";
    emitter.clear();
    EXPECT_TRUE(smoke.particles().empty());
    wait(1);
    EXPECT_FALSE(smoke.alive());
}

TEST_F(EmitterTest, LeavesItsParticlesBehind) {
    emitter.speed = {0, 0};
    emitter.rate = 0;
    emitter.burst = 1;
    place.transform().setPosition({5, 0, 0});
    emitter.play();
    place.transform().setPosition({9, 0, 0});
    wait(0.1f);
    EXPECT_EQ(emitter.particles().at(0).position.x, 5);
}

TEST_F(EmitterTest, WhatIsShownBeginsWhereItIsPutNext) {
    emitter.speed = {0, 0};
    emitter.rate = 0;
    emitter.burst = 1;
    emitter.object().hide();
    emitter.object().show();
    // Showing the emitter starts it, but the burst waits for the next frame and so takes this
    // position. After play() it would have kept the old one.
    place.transform().setPosition({9, 0, 0});
    wait(0.1f);
    EXPECT_EQ(emitter.particles().at(0).position.x, 9);
}

TEST_F(EmitterTest, ShapesAreAsLargeAsInTheirTemplate) {
    Object& object = Object::make("petal", &place);
    object.hide();
    auto& petal = object.add<Emitter>();
    petal.shape = Asset<Template>::find("petal"); // a ball of radius 1, drawn small and flat
    petal.rate = 0;
    petal.burst = 1;
    object.show();
    wait(0.1f);
    Vec3 size = object.get<MeshRenderer>()->bounds().size();
    EXPECT_NEAR(size.x, 0.15f, 0.02f);
    EXPECT_NEAR(size.y, 0.03f, 0.01f);
    EXPECT_EQ(object.copy(&place).findAll<MeshRenderer>().size(), 1) << "a copy is not drawn twice";
}
