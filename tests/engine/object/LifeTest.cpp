/*
 * Writes the steps of components into a text and compares their order with the expected one. Each
 * Diarist adds its name and step to one shared diary, and can run an action in a chosen step to
 * hide, destroy, move or add objects in the middle of a frame. The fixture keeps the objects below
 * `top`, runs frames and empties the diary whenever it is read. Further tests cover faults, links
 * within copies and changes of parent.
 */
#include "engine/app/App.h"
#include "engine/motion/Motion.h"
#include "engine/object/Frames.h"
#include "engine/object/Link.h"
#include "engine/object/Scenes.h"
#include "engine/ui/Graphic.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

std::string diary;

/// Writes down each step of its life, and may do something in one of them.
class Diarist : public Component {
public:
    FIELDS(Diarist, friend_)
    OptionalRef<Diarist> friend_;
    std::string doing; ///< the step in which `act` runs
    std::function<void()> act;

private:
    void note(const std::string& step) {
        // The entry is written before the action runs, so a step that throws still shows in the
        // diary.
        diary += name() + ":" + step + " ";
        if (step == doing) act();
    }
    void onCreate() override { note("create"); }
    void onEnable() override { note("enable"); }
    void onStart() override { note("start"); }
    void onFrame() override { note("frame"); }
    void onLateFrame() override { note("late"); }
    void onDisable() override { note("disable"); }
    void onDestroy() override { note("destroy"); }
};
COMPONENT(Diarist)

class LifeTest : public testing::Test {
protected:
    Object& top = Object::make("top");
    int faults = faultCount();

    LifeTest() { diary.clear(); }
    ~LifeTest() override {
        top.destroyNow();
        frames().bury();
    }
    // Without a parent the object goes below `top`, which the destructor destroys together with
    // what is under it.
    Diarist& child(const std::string& name, Ref<Object> parent = {}) {
        return Object::make(name, parent ? parent : Ref(&top)).add<Diarist>();
    }
    // Reading also empties, so each expectation covers just what happened since the last one.
    std::string told() { return std::exchange(diary, {}); }
    std::string frame() {
        runFrame(0.1f);
        return told();
    }
};

} // namespace

TEST_F(LifeTest, AWholeSubtreeIsCreatedBeforeAnyOfItIsEnabled) {
    top.hide();
    Diarist& a = child("a");
    child("b", &a.object());
    EXPECT_EQ(told(), "") << "what was never active has no life";
    // Showing the parent creates both components before it enables the first, so `onEnable` can
    // rely on the others below it having been created.
    top.show();
    EXPECT_EQ(told(), "a:create b:create a:enable b:enable ");
    EXPECT_EQ(frame(), "a:start b:start a:frame b:frame a:late b:late ");
    a.object().hide();
    EXPECT_EQ(told(), "a:disable b:disable ");
    // Hiding it again changes nothing and must write nothing.
    a.object().hide();
    EXPECT_EQ(frame(), "");
    a.object().show();
    EXPECT_EQ(told() + frame(), "a:enable b:enable a:frame b:frame a:late b:late ");
}

TEST_F(LifeTest, DestroyWaitsForTheEndOfTheFrameAndDestroyNowDoesNot) {
    Ref<Diarist> a = &child("a"), b = &child("b");
    frame();
    a->object().destroy();
    // Asking twice must still give a single disable and destroy in the diary.
    a->object().destroy();
    b->object().destroyNow();
    b.get(); // reads as none
    EXPECT_TRUE(a);
    EXPECT_FALSE(b);
    EXPECT_EQ(top.children().size(), 1u);
    // The end of `b` was written at once, before this frame began. The object of `a` still gets
    // its whole frame and ends after the late steps.
    EXPECT_EQ(frame(), "b:disable b:destroy a:frame a:late a:disable a:destroy ");
    EXPECT_FALSE(a);
    EXPECT_TRUE(top.children().empty());
}

TEST_F(LifeTest, StepsMayHideDestroyAndAdd) {
    Diarist& a = child("a");
    child("b");
    a.doing = "frame";
    // This happens before `b` has had its turn in the same round, so `b` ends without a frame
    // step. The new `c` is enabled at once but misses the round under way; it starts before the
    // late steps and takes part in those. Being hidden, `a` gets no late step.
    a.act = [&] {
        top.find("b")->destroyNow();
        child("c");
        a.object().hide();
    };
    EXPECT_EQ(frame(), "a:create a:enable b:create b:enable a:start b:start a:frame b:disable b:destroy c:create "
                       "c:enable a:disable c:start c:late ");
    EXPECT_EQ(frame(), "c:frame c:late ");
}

TEST_F(LifeTest, WhatIsBroughtBelowAnEndingObjectEndsWithIt) {
    Diarist &a = child("a"), &b = child("b");
    told();
    a.doing = "destroy";
    // By now `a` is already ending, so its new child must be ended too rather than be left below a
    // dead parent.
    a.act = [&] { b.object().setParent(&a.object()); };
    a.object().destroyNow();
    EXPECT_EQ(told(), "a:disable a:destroy b:disable b:destroy ");
}

TEST_F(LifeTest, AFaultEndsOneStepOfOneComponent) {
    Diarist& a = child("a");
    child("b");
    a.doing = "frame";
    // The link is none, so using it throws. That ends this frame step alone: `b` has its turn, and
    // `a` still gets its late step.
    a.act = [&] { a.friend_->object(); };
    EXPECT_EQ(frame(), "a:create a:enable b:create b:enable a:start b:start a:frame b:frame a:late b:late ");
    EXPECT_EQ(faultCount(), faults + 1);
}

TEST_F(LifeTest, AUseOfNoneNamesWhoUsedIt) {
    try {
        tint(Ref<Graphic>(), Color(), 1);
        FAIL();
    } catch (const NoneUsed& fault) {
        EXPECT_TRUE(
            std::string(fault.what())
                .starts_with("a engine::Graphic that is none was used in engine::tint(engine::Ref<engine::Graphic>"))
            << fault.what();
    }
}

TEST_F(LifeTest, LinksInsideACopyPointIntoTheCopy) {
    Diarist &a = child("a"), &b = child("b", &a.object()), &outside = child("outside");
    // This link stays inside the copied subtree and must lead to the copy's own `b`. The next one
    // leads out of it and must keep its target.
    a.friend_ = &b;
    b.friend_ = &outside;
    Object& copy = a.object().copy(&top);
    Ref<Diarist> copied = copy.get<Diarist>();
    EXPECT_EQ(copied->friend_, copy.find("b")->get<Diarist>());
    EXPECT_EQ(copied->friend_->friend_, &outside);
}

TEST_F(LifeTest, ReparentingKeepsThePoseOrTheLocalPose) {
    Object& from = Object::make("from", &top);
    Object& to = Object::make("to", &top);
    from.transform().setLocalPosition({1, 2, 3});
    from.transform().setLocalScale(2);
    to.transform().setLocalAngles({0, 90, 0});
    Object& thing = Object::make("thing", &from);
    thing.transform().setLocalPosition({1, 0, 0});
    thing.setParent(&to);
    // Below `from` the position is 1 + 2 * 1 = 3 in x, with 2 and 3 taken over. The new parent has
    // a scale of 1, so the local scale becomes 2 to keep the size.
    EXPECT_LT(distance(thing.transform().position(), Vec3{3, 2, 3}), 1e-5f);
    EXPECT_LT(distance(thing.transform().localScale(), Vec3{2, 2, 2}), 1e-5f);
    thing.setParent(&from, Object::Pose::KeepLocal);
    // The local scale stays 2 this time, so below a parent scaled by 2 the thing is now 4 times
    // its size in the world.
    EXPECT_LT(distance(thing.transform().localScale(), Vec3{2, 2, 2}), 1e-5f);
    // `thing` is below `top`, so this would close a loop.
    EXPECT_THROW(top.setParent(&thing), Error);
}
