/*
 * The content of the game is measured here rather than its logic: the tests walk over the places
 * listed in the data table and hold them to budgets and rules of design. Where numbers or
 * references suffice, they read the prototypes without making anything. Where paths or open ground
 * matter, they first make the places in the scene, then refresh the navigation and let it finish,
 * as its answers depend on what stands there.
 */
#include "engine/motion/States.h"
#include "engine/nav/PathFinder.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "game/actors/behaviors/TreasureFindEventBehavior.h"
#include "game/actors/spots/AttractiveSpot.h"
#include "game/actors/spots/VIPWanderingSpot.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/TravelPlaceData.h"
#include "game/data/tables/TravelerData.h"
#include "game/deco/DecoObject.h"
#include "game/deco/DecoObjectController.h"
#include "game/scenery/TravelPlace.h"
#include "tests/game/actors/ActorTest.h"

/// The scenes of the places, as the table names them.
class PlacesTest : public ActorTest {
protected:
    std::vector<Asset<Template>> allPlaces() const {
        std::vector<Asset<Template>> all;
        for (const auto& [id, row] : CSVDataManager::Instance().TravelPlaceDataDic())
            all.push_back(Asset<Template>::find(row->assets_bundle + "/" + row->prefab));
        return all;
    }
};

TEST_F(PlacesTest, EachStaysWithinWhatItMayCost) {
    for (int id = 0; const Asset<Template>& place : allPlaces()) {
        // Counts rows from 1 in the order of the table, just to name the place in a failure.
        id++;
        const Object& area = *place->prototype().find("area");
        size_t triangles = 0;
        // Hidden renderers count as well, since nothing is skipped. Three indices make a triangle,
        // so 45000 indices would just fill the budget.
        for (const Ref<MeshRenderer>& shown : area.findAll<MeshRenderer>())
            triangles += shown->mesh()->data().indices.size() / 3;
        EXPECT_LE(triangles, 15000u) << "place " << id;
        EXPECT_LE(area.findAll<Light>().size(), 4u) << "place " << id;
    }
}

TEST_F(PlacesTest, EverySpotIsAWalkAndAHopFromThePier) {
    const Vec3 pier{-4.6f, 0, -10};
    const float longestHop = 2;
    std::vector<Ref<TravelPlace>> places;
    for (const Asset<Template>& place : allPlaces()) places.push_back(place->make(&scene).get<TravelPlace>());
    // Has to come after the last place is made, or paths would be sought on ground that lacks some
    // of them.
    navigation().refresh();
    navigation().finish();

    PathFinder& finder = scene.add<PathFinder>();
    for (int id = 0; const Ref<TravelPlace>& place : places) {
        id++;
        for (const Ref<ActionSpot>& spot : place->object().findAll<ActionSpot>(Hidden::Skip)) {
            if (spot.as<AttractiveSpot>()) continue; // it calls guests to any land near it
            const Vec3 goal = spot->transform().position(), inPlace = goal - place->transform().position();
            SCOPED_TRACE("place " + std::to_string(id) + " at " + toText(inPlace.x) + " " + toText(inPlace.z));
            // The request is answered over several navigation frames, so the loop below drives
            // them until the finder no longer waits.
            finder.request(pier, goal);
            while (finder.waiting()) navigation().frame();
            EXPECT_FALSE(finder.path().error);
            // A path may stop short of a spot that lies off the walkable ground; the rest is the
            // hop, at most two units. Without the check for an error, points could be empty.
            if (!finder.path().error) EXPECT_LE(distance(finder.path().points.back(), goal), longestHop);
        }
    }
}

/// With fewer they are on foot most of the time, and always on the same way.
TEST_F(PlacesTest, EachSpecialGuestHasFivePlacesOfItsOwnAndOneOnTheIsland) {
    // Both maps are keyed by the guest's id. A guest that no spot names gets a zero from the
    // lookup below and fails, rather than being passed over.
    std::map<int, int> onLand, onIsland;
    for (const Asset<Template>& place : allPlaces())
        for (const Ref<VIPWanderingSpot>& spot : place->prototype().findAll<VIPWanderingSpot>())
            onLand[spot->targetVipID]++;
    for (const CSVData::DecoObjectData* row : CSVDataManager::Instance().DecoObjectData())
        onIsland[DecoObjectController::GetDecoObjectOrigin(row->id)
                     ->prototype()
                     .get<DecoObject>()
                     ->TargetVipTravelerId()]++;
    for (const CSVData::TravelerData* guest :
         CSVDataManager::Instance().GetTravelers(DefsValue::E_TravelerGrade::Vip)) {
        EXPECT_GE(onLand[guest->id], 5) << guest->prefab;
        EXPECT_GE(onIsland[guest->id], 1) << guest->prefab;
    }
}

TEST_F(PlacesTest, EveryActionOfASpotHasAClipOfItsOwn) {
    const States& actions = *Asset<Template>::find("animators/actions")->prototype().get<States>();
    // The clip for gestures is given to Chatting from the start, so another action that uses it is
    // reported too.
    std::map<const Clip*, UpperBodyAction> owners{{&*actions.gesture, Chatting}};
    for (const Asset<Template>& place : allPlaces())
        for (const Ref<ActionSpot>& spot : place->prototype().findAll<ActionSpot>())
            for (const ActionCommand& command : spot->commands) {
                if (command.action == Idle) continue;
                const Ref<State> state = actions.find(command.Trigger());
                ASSERT_TRUE(state) << enumName(command.action);
                // The first action seen with a clip becomes its owner, and try_emplace leaves that
                // entry alone later on. If a second action brings the same clip, the old owner
                // comes back and the two names differ. The same action at many spots is fine.
                const UpperBodyAction owner = owners.try_emplace(&*state->clip, command.action).first->second;
                EXPECT_EQ(enumName(owner), enumName(command.action)) << "share a clip";
            }
}

TEST_F(PlacesTest, TreasureLiesOnOpenGround) {
    for (const Asset<Template>& place : allPlaces()) place->make(&scene);
    navigation().refresh();
    navigation().finish();
    const auto finds = scene.findAll<TreasureFindEventBehavior>();
    // Guards the loop below, which would pass without a single check if no treasure were found.
    EXPECT_GE(finds.size(), 20u);
    for (const Ref<TreasureFindEventBehavior>& find : finds) {
        // Measured at the treasure itself, not at the object that holds the behavior, as the two
        // may stand apart.
        const Vec3 box = find->treasurePosTr->transform().position();
        EXPECT_LE(navigation().nearest(box)->distance, 0.4f) << "at " << box.x << " " << box.z;
    }
}
