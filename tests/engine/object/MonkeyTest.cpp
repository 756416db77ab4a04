/*
 * Lets random actions loose on a crowd of objects and checks that the steps of each component
 * still come in order. Every Monkey tracks its stage, throws when a step does not fit it, and
 * plays about again from most of its steps, so that changes nest inside changes. Random source,
 * list of things and depth are shared by all of them. A fixed seed begins each round, and a rise
 * in the fault count names the seed that caused it.
 */
#include "engine/app/App.h"
#include "engine/math/Random.h"
#include "engine/object/Guard.h"
#include "engine/object/Link.h"
#include "engine/object/Routines.h"
#include "engine/object/Scenes.h"
#include "engine/time/Clocks.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

Random chance;
std::vector<Ref<Object>> things;
constexpr int deepest = 4;
int depth = 0;

Object& anyThing() {
    // Destroyed things are dropped first, so the result is alive; an empty list gets a new object,
    // as `below` needs something to choose from.
    std::erase_if(things, [](auto& thing) { return !thing; });
    if (things.empty()) things.push_back(&Object::make("thing"));
    return *things[size_t(chance.below(int(things.size())))];
}

void playAbout();

/// Does anything to anybody in every step of its life, and complains when a step comes out of turn.
class Monkey : public Component {
public:
    FIELDS(Monkey)
    ~Monkey() override {
        // A component may go either without ever having been created or after its `onDestroy`. The
        // fault is reported, since throwing from a destructor would end the program.
        if (stage_ != Stage::New && stage_ != Stage::Ended) reportFault("a monkey", Error("is gone without its end"));
    }
    Routine wander(int steps) {
        while (steps--) {
            expect(object().active());
            playAbout();
            if (chance.below(3))
                co_await nextFrame();
            else
                co_await wander(steps / 2);
        }
    }

private:
    enum class Stage { New, Created, Enabled, Ended };
    static void expect(bool inOrder) {
        if (!inOrder) throw Error("a step came out of turn");
    }
    void go(Stage from, Stage to) {
        expect(stage_ == from);
        // The stage must change before playing, because that may set off this monkey's next step
        // within the call.
        stage_ = to;
        playAbout();
    }
    void onCreate() override { go(Stage::New, Stage::Created); }
    void onEnable() override { go(Stage::Created, Stage::Enabled); }
    void onStart() override { expect(stage_ == Stage::Enabled && !std::exchange(started_, true)); }
    void onFrame() override {
        expect(started_);
        go(Stage::Enabled, Stage::Enabled);
    }
    // Going back to Created allows both another enable and the end.
    void onDisable() override { go(Stage::Enabled, Stage::Created); }
    void onDestroy() override { go(Stage::Created, Stage::Ended); }

    Stage stage_ = Stage::New;
    bool started_ = false;
};
COMPONENT(Monkey)

void playAbout() {
    // Actions set off steps, which play about in turn; this ends the chain after five calls inside
    // one another.
    if (depth > deepest) return;
    depth++;
    Object &one = anyThing(), &other = anyThing();
    Ref<Monkey> monkey = one.get<Monkey>();
    bool few = things.size() < 100;
    switch (chance.below(30)) {
    case 0: one.hide(); break;
    case 1:
    case 2: one.show(); break;
    case 3: one.destroy(); break;
    case 4: one.destroyNow(); break;
    case 5: one.setParent(nullptr); break;
    case 6:
        // A parent from below the object itself would close a loop, and `setParent` throws on
        // that.
        if (!other.isBelow(one)) one.setParent(&other);
        break;
    case 7:
        if (few && !other.isBelow(one)) things.push_back(&one.copy(&other));
        break;
    case 8: one.remove(monkey); break;
    case 9:
        if (monkey) monkey->setEnabled(!monkey->enabled());
        break;
    case 10:
        if (monkey) monkey->wander(5);
        break;
    // The numbers 11 to 29 land here, so growing is likelier than losing; `few` keeps the list
    // from growing without bound.
    default:
        if (!monkey) one.add<Monkey>();
        if (few) things.push_back(&Object::make("thing", &other));
    }
    depth--;
}

} // namespace

TEST(MonkeyTest, StepsComeInOrderWhateverTheyDo) {
    int faults = faultCount();
    for (uint64_t seed = 1; seed <= 20; seed++) {
        chance.reseed(seed);
        for (int frame = 0; frame < 100; frame++) {
            for (int i = 0; i < 10; i++) playAbout();
            runFrame(0.02f, Drawing::Off);
        }
        // Above the limit `playAbout` returns at once, so the steps run by this clearing cannot
        // make new things.
        depth = deepest + 1; // enough for today
        for (const Ref<Object>& thing : std::exchange(things, {}))
            if (thing) thing->destroyNow();
        depth = 0;
        runFrame(0.02f, Drawing::Off); // frees them
        ASSERT_EQ(faultCount(), faults) << "seed " << seed;
    }
}
