/*
 * Runs a furnished trial world for a number of simulated seconds, disturbs it at random and checks
 * after each second that the rules of spots and travelers still hold. liveFor sets up the world,
 * gathers slots and actors once, and then repeats three steps: disturb, live a second while noting
 * which slots are in use, check. The long test reads what that loop leaves behind, the slots
 * nobody used and the memory held at half time, so it must call liveFor first.
 */
#include "engine/app/Holding.h"
#include "game/actors/spots/GateSpotController.h"
#include "game/camera/CameraMoveData.h"
#include "tests/game/actors/ActorTest.h"

#include <set>

/// A hundred travelers on four islands, a camera that roams, and spots that come and go.
class LivingWorldTest : public ActorTest {
protected:
    void liveFor(int seconds) {
        content().addFolder("tests/gallery");
        worldDice().reseed(uint64_t(GTEST_FLAG_GET(random_seed)));
        furnish("<trial-world times='10'/>");
        traveler(10001);
        const auto slots = scene.findAll<ActionSpot>();
        // One of these is drawn by index later on, so the world must hold at least one.
        std::vector<Ref<BaseSpot>> switches;
        for (const auto& spot : scene.findAll<BaseSpot>())
            if (contains(std::vector<std::string>{"fireside", "bank", "bed"}, spot->name())) switches.push_back(spot);
        live(1);
        actors = scene.findAll<BaseActor>();

        for (int second = 0; second < seconds && !HasFailure(); second++) {
            if (chance.below(40) == 0)
                world.CheckIntersectArea(
                    {{chance.range(-10.f, 70.f), 30, chance.range(-45.f, 0.f)}, {35, 0, 0}, chance.range(15.f, 70.f)});
            if (chance.below(5) == 0) switches[size_t(chance.below(int(switches.size())))]->Switch(chance.below(4) > 0);
            // The condition never holds, so this lives through the whole second and looks at the
            // slots again and again; a single look per second would miss short visits.
            within(1, [&] {
                for (const auto& slot : slots)
                    if (slot->InteractedActor()) used.insert(slot.get());
                return false;
            });
            checkHolders(slots);
            for (const auto& actor : actors) checkActor(*actor);
            if (second == seconds / 2) atHalfTime = Holding::now();
        }
        // The far end of a queue is needed only in a rush.
        for (const auto& gate : scene.findAll<GateSpotController>())
            for (const auto& slot : gate->spots)
                if (!contains(gate->destinations, slot)) used.insert(slot.get());
        for (const auto& slot : slots)
            if (!slot->commands.empty() && !used.contains(slot.get())) unused.push_back(slot->object().path());
    }

    // An actor on a slot is its child in the object tree, so two children with actions left would
    // mean two holders.
    void checkHolders(const std::vector<Ref<ActionSpot>>& slots) {
        for (const auto& slot : slots)
            EXPECT_LE(std::ranges::count_if(slot->object().children(),
                                            [&](Object* child) {
                                                auto actor = child->get<BaseActor>();
                                                return actor && !actor->ActionCommands().empty();
                                            }),
                      1)
                << slot->object().path();
        for (const auto& group : scene.findAll<SpotGroup>())
            for (const auto& slot : group->spots)
                if (auto holder = group->HolderOf(*slot)) EXPECT_FALSE(holder->IsWanadering()) << slot->object().path();
    }

    void checkActor(BaseActor& actor) {
        if (auto point = world.GetReservedWanderingPoint(actor)) EXPECT_EQ(point->Reserved(), &actor);
        // The two truths must differ: an actor is either listed in its group or being transported,
        // not both and not neither.
        EXPECT_NE(contains(world.GetNavGroupActors(actor.CurNavGroupId()), &actor), world.IsTransportingActor(actor));
        EXPECT_TRUE(actor.object().active());
        EXPECT_EQ(actor.passErrCount, 0);
        EXPECT_LE(actor.MoveCommands().size(), 15u) << "one for each spot that has caught its eye";

        // Nobody rests for more than 22 seconds, and the balloon is back within 45. In a crowd one greeting may
        // follow another.
        auto& [place, still] = stillness[&actor];
        const bool rests = (actor.IsPausing() && !actor.IsEngaged()) || does(actor, Greeting);
        // The place is stored only when the count returns to 0, so slow steps add up: at 0.06 a
        // second the count runs to 3 and falls back to 0 on the fourth, at 0.24.
        still = rests || distance(place, actor.transform().position()) > 0.2f ? 0 : still + 1;
        if (still == 0) place = actor.transform().position();
        EXPECT_LE(still, world.IsTransportingActor(actor) || actor.CurUpperAction() == Waiting ? 50 : 30)
            << actor.object().path() << " does " << enumName(actor.CurUpperAction()) << " with "
            << actor.MoveCommands().size() << " moves and " << actor.ActionCommands().size() << " actions";
    }

    // Has a fixed seed of its own, so camera and switches draw the same numbers in each run while
    // the world's dice follow the command line.
    Random chance{3};
    std::vector<Ref<BaseActor>> actors;
    std::map<BaseActor*, std::pair<Vec3, int>> stillness;
    std::set<ActionSpot*> used;
    std::vector<std::string> unused;
    Holding atHalfTime{};
};

TEST_F(LivingWorldTest, KeepsGoingForTwoMinutes) { liveFor(120); }

/// Played by --gtest_also_run_disabled_tests, and another way with each --gtest_random_seed.
TEST_F(LivingWorldTest, DISABLED_KeepsGoingForTwoHours) {
    liveFor(7200);
    EXPECT_EQ(unused, std::vector<std::string>());
    const Holding atEnd = Holding::now();
    EXPECT_LT(atEnd.objects, atHalfTime.objects * 102 / 100);
    EXPECT_LE(atEnd.bytes, atHalfTime.bytes * 102 / 100);
    std::cout << atHalfTime.bytes << " bytes at half time, " << atEnd.bytes << " at the end\n";
}
