/*
 * Checks the game's rows against each other: a material that can be found while the player is
 * online must be needed by a craft or a decoration, and if it gives happy points, a traveler must
 * want it. The sets are filled from the whole tables before the materials are judged.
 */
#include "game/data/tables/CraftData.h"
#include "game/data/tables/DecoMakingData.h"
#include "game/data/tables/MaterialData.h"
#include "game/data/tables/TravelerData.h"
#include "tests/game/data/DataTest.h"

#include <set>

/// Of the game's own rows.
TEST_F(DataTest, WhatIsFoundHasUsesAndWhatMakesHappyIsWanted) {
    std::set<int> wanted, needed;
    for (const auto* traveler : data.TravelerData())
        for (int id : traveler->wanted_material_id) wanted.insert(id);
    for (const auto* craft : data.CraftData())
        needed.insert({craft->material_id1, craft->material_id2, craft->material_id3});
    for (const auto* making : data.DecoMakingData())
        needed.insert({making->material_id1, making->material_id2, making->material_id3});
    for (const auto* material : data.MaterialData()) {
        // A material without an online rate is passed over, whatever its offline rate.
        if (!material->drop_rate_by_online) continue;
        EXPECT_TRUE(!material->gain_happy_point || wanted.contains(material->id)) << material->id;
        EXPECT_TRUE(needed.contains(material->id)) << material->id;
    }
}
