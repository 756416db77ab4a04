/*
 * Checks that an event keeps its round steady while listeners come, go, die or throw. Ear gathers
 * what it hears and can run an action in the middle of a call, which lets a listener change the
 * list that is being told.
 */
#include "engine/object/Event.h"
#include "engine/object/Object.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

class Ear : public Component {
public:
    FIELDS(Ear)
    std::string heard;
    std::function<void()> act = [] {};
    void hear(const std::string& what) {
        heard += what;
        act();
    }
};
COMPONENT(Ear)

} // namespace

TEST(Event, ListenersComeGoAndDieWhileItIsTold) {
    Event<const std::string&> event;
    Ear &first = Object::make("first").add<Ear>(), &second = Object::make("second").add<Ear>();
    Ear& late = Object::make("late").add<Ear>();
    event.add(&first, &Ear::hear);
    event.add(&second, &Ear::hear);
    event.add(&second, &Ear::hear);
    // During "a" the list stays as it was, so `second` hears it twice and `late` not at all. The
    // removal takes away one of the two entries of `second`, which therefore hears "b" once.
    first.act = [&] {
        event.remove(&second, &Ear::hear);
        event.add(&late, &Ear::hear);
        event.remove(&first, &Ear::hear);
    };
    event("a");
    EXPECT_EQ(first.heard + "|" + second.heard + "|" + late.heard, "a|aa|") << "changes count from the next time on";
    event("b");
    EXPECT_EQ(first.heard + "|" + second.heard + "|" + late.heard, "a|aab|b");
    second.object().destroyNow();
    event("c");
    EXPECT_EQ(late.heard, "bc");
    first.object().destroyNow();
    late.object().destroyNow();
}

TEST(Event, OneListenersFaultLeavesTheOthers) {
    Event<> event;
    int called = 0, faults = faultCount();
    event.add([] { throw std::runtime_error("on purpose"); });
    event.add([&] { called++; });
    event();
    EXPECT_EQ(called, 1);
    EXPECT_EQ(faultCount(), faults + 1);
}
