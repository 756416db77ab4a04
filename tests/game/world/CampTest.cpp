/*
 * Makes the camp from its template, refreshes the navigation over it, and checks that paths lead
 * from the fire to the named goals, that seats have walkable ground nearby and that the pond has
 * none.
 */
#include "engine/app/App.h"
#include "engine/nav/Navigation.h"
#include "engine/nav/PathFinder.h"
#include "engine/template/Template.h"
#include "game/Engine.h"

#include <gtest/gtest.h>

/// Whoever furnishes the camp must leave room for those who live there.
TEST(Camp, CanBeWalkedAround) {
    Object& camp = Asset<Template>::find("camp")->make();
    navigation().refresh();
    navigation().finish();
    auto place = [&](const char* name) { return camp.find(name)->transform().position(); };

    EXPECT_GT(navigation().nearest(place("pond"))->distance, 1) << "nobody walks on water";
    auto& walker = camp.add<PathFinder>();
    for (const char* goal : {"tent", "pier", "bench", "blossomLand"}) {
        walker.request(place("fire"), place(goal));
        runFrame(0.01f, Drawing::Off);
        ASSERT_FALSE(walker.path().error) << goal;
        EXPECT_LT(distance(walker.path().points.back(), place(goal)), 2.5f) << goal;
    }
    camp.search(Hidden::Include, [](Object& found) {
        if (found.name() != "seat") return false;
        Vec3 seat = found.transform().position();
        // Measured on the ground plane, so the height of a seat does not count.
        EXPECT_LT(distance(navigation().nearest(seat)->point.xz(), seat.xz()), 1.2f);
        return false;
    });
    camp.destroyNow();
    // The navigation is shared and would otherwise keep the camp for later tests.
    navigation().clear();
}
