/*
 * Walks once through the basics that components rest on: described fields with a base, enums as
 * text, links in copies, and routines. Teller counts both in its frame step and in an endless
 * routine.
 */
#include "engine/object/Link.h"
#include "engine/object/Routines.h"
#include "engine/object/Scenes.h"

#include <gtest/gtest.h>

using namespace engine;

ENUM(Mood, Calm, Merry = 5, Sleepy)
struct Inner {
    int a = 3;
    std::vector<int> list;
    FIELDS(Inner, a, list)
};
struct Outer : Inner {
    Mood mood = Mood::Merry;
    FIELDS(Outer, mood)
};

class Teller : public Component {
public:
    FIELDS(Teller, friendly, count, clicked)
    OPERATIONS(Teller, onTold)
    Ref<Teller> friendly;
    int count = 0;
    Event<int> clicked;
    void onTold(int n) { count += n; }
    Routine coCount() {
        for (;;) {
            count++;
            co_await nextFrame();
        }
    }

protected:
    void onFrame() override { count++; }
};
COMPONENT(Teller)

TEST(Object, Smoke) {
    EXPECT_EQ(Outer::fields().base, &Inner::fields());
    Outer o;
    EXPECT_EQ(valueToText(valueType<Mood>(), &o.mood), "Merry");
    Object& a = Object::make("a");
    Teller& t = a.add<Teller>();
    t.friendly = &t;
    // Teller overrides `onFrame` but not `onLateFrame`, and its type must know the difference.
    EXPECT_TRUE(t.type().steps.frame);
    EXPECT_FALSE(t.type().steps.late);
    Object& b = a.copy();
    EXPECT_EQ(b.get<Teller>()->friendly, b.get<Teller>());
    Ref<Teller> r = &t;
    // No frame has run, so the count of 1 comes from the routine's first pass inside the call.
    t.coCount();
    EXPECT_EQ(t.count, 1);
    a.destroyNow();
    EXPECT_FALSE(r);
    EXPECT_THROW(r->coCount(), NoneUsed);
}
