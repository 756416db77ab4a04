/*
 * Gives scripts the words to set up and inspect the game world: addWorldCommands() puts handlers
 * into the scenario's table, and they act on the game's controllers directly. Words are read by
 * their position, and a place that doesn't exist is an Error. What must outlast a command, the
 * extras and the hold on the weather, is kept in static variables. Some commands prepare others:
 * "seed" settles which travelers "guests" picks, and "tutorial" undoes the skipping that is set
 * when the commands are added.
 */
#include "game/desktop/WorldCommands.h"

#include "engine/app/Scenario.h"
#include "engine/device/Log.h"
#include "engine/math/Random.h"
#include "engine/nav/Navigation.h"
#include "engine/render/Camera.h"
#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/actors/behaviors/TreasureFindEventBehavior.h"
#include "game/actors/spots/ActionSpot.h"
#include "game/camera/CameraManager.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/TravelerData.h"
#include "game/deco/DecoObject.h"
#include "game/deco/DecoObjectController.h"
#include "game/desktop/Onlooker.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/loop/Main.h"
#include "game/rewards/Grant.h"
#include "game/scenery/TravelArea.h"
#include "game/scenery/TravelPlace.h"
#include "game/scenery/weather/WeatherController.h"
#include "game/shell/GameScene.h"
#include "game/travelers/TravelerInviteController.h"
#include "game/tutorial/Pupil.h"
#include "game/ui/UIManager.h"

#include <fmt/format.h>

using ScriptWords = std::vector<std::string>;

static TravelPlace& placeNamed(const ScriptWords& words) {
    Ref<TravelPlace> place = TravelAreaController::Instance()->GetTravelPlace(parsed<int>(words.at(0)));
    if (!place) throw Error("there is no such place");
    return *place;
}

// Takes all as done when the last area is open, without a look at those before it. For place 1
// letPlaceAppear() asks for 0, and the loop opens none. World data and clouds are brought up to
// date once, after the loop.
static void showPlacesUpTo(int last) {
    TravelAreaController& world = *TravelAreaController::Instance();
    if (world.GetOpenedTravelArea(last)) return;
    for (int id = 1; id <= last; id++) {
        world._OpenTravelPlace(id, false);
        world._OpenTravelArea(id, false);
    }
    world.CurrentPlaceInitData();
    CameraManager::Instance()->SetBasicCloudPos();
    CameraManager::Instance()->SyncData();
}

static Vec3 middleOf(const ScriptWords& words) {
    if (words.at(0) == "island") return {-31, 9.7f, 6};
    const TravelPlace& place = placeNamed(words);
    showPlacesUpTo(place.PlaceId());
    return place.startPosition;
}

static void lookAtPlace(const ScriptWords& words) {
    const Vec3 middle = middleOf(words);
    auto number = [&](size_t index, float usual) { return index < words.size() ? parsed<float>(words[index]) : usual; };
    // The second word replaces the 30, the third and fourth shift the aim in x and z: "look island
    // 20 2 -3" aims at -29, 10.2, 3.
    CameraMoveData view{{}, {34, 0, 0}, number(1, 30)};
    // Stands 43 back along its own line of sight, so that the aim is in the middle of the picture
    // at any angle. The angles must be in the view before cameraFoward() is asked.
    view.cameraPos = middle + Vec3{number(2, 0), 0.5f, number(3, 0)} - view.cameraFoward() * 43;
    CameraManager::Instance()->ChangeCamera(CameraStateType::OnlyShow, view);
    UIManager::Instance().VisibleUI(false);
}

static void letPlaceAppear(const ScriptWords& words) {
    TravelPlace& place = placeNamed(words);
    showPlacesUpTo(place.PlaceId() - 1);
    TravelAreaController::Instance()->_OpenTravelArea(place.PlaceId(), true);
}

// Picks by dice(), so the same seed gives the same travelers. The actor is set up, opened to
// interaction and entered in its group before Resume() sets it going.
static Ref<BaseActor> makeExtra(Object& parent, int group) {
    const auto& all = CSVDataManager::Instance().GetTravelers(DefsValue::E_TravelerGrade::Normal);
    const CSVData::TravelerData& row = *all[size_t(dice().below(int(all.size())))];
    BaseActor& actor =
        BaseActor::Make(ResourceManager::LoadAsset<Template>(row.assets_bundle, row.prefab), row, &parent);
    actor.Init(ActorPrivateData(row.id), false);
    actor.OnEnableInteraction();
    InteractiveObjectManager::Instance().ArrivedNavGroupActor(actor, group);
    actor.Resume();
    return &actor;
}

// Emptying the list tells seatExtras() that the traveler is dealt with. A spot that can't be used
// leaves the list as it is, which ends the filling there.
static void seatAlone(BaseSpot& spot, std::vector<Ref<BaseActor>>& actors) {
    if (!spot.IsInteractable()) return;
    BaseActor& actor = *std::exchange(actors, {}).at(0);
    actor.Reset();
    actor.PlaceAt(spot.transform());
    if (spot.ReserveInteraction(actor)) spot.RequestAction(actor);
}

/// Those of the last time leave.
static void seatExtras(const ScriptWords& words) {
    static std::vector<Ref<BaseActor>> extras;
    // Done before the place is looked up, so after a wrong number the old extras are gone all the
    // same. Those that vanished in the meantime are passed over.
    for (const Ref<BaseActor>& extra : std::exchange(extras, {})) {
        if (!extra) continue;
        extra->Reset();
        extra->OnDisableInteraction();
        extra->object().destroyNow();
    }
    TravelPlace& place = placeNamed(words);
    for (const Ref<BaseSpot>& spot : place.travelAreaDictionary.at(0)->object().findAll<BaseSpot>(Hidden::Skip)) {
        // Makes one traveler after the other until the spot leaves one over in the list. That one
        // is hidden, but stays among the extras to be removed next time: a spot that takes two
        // costs three travelers. Child spots get none of their own here.
        for (std::vector<Ref<BaseActor>> next; !spot->IsChildSpot() && next.empty();) {
            extras.push_back(next.emplace_back(makeExtra(*place.object().parent(), spot->navGroupId)));
            spot.as<ActionSpot>() ? seatAlone(*spot, next) : spot->Resume(next);
            if (!next.empty()) next[0]->DoHideActor(false);
        }
    }
}

/// Where a thing of that size has room on the island, and travelers can pass at its sides.
static std::optional<Vec3> roomOnIsland(Vec2 size, std::vector<Bounds>& taken) {
    constexpr float lane = 0.6f, step = 0.3f;
    // Half the lane goes to each side: a thing of 2 by 1 takes 2.6 by 1.6, and two neighbors are
    // at least 0.6 apart.
    const Vec3 half = Vec3{size.x + lane, 0, size.y + lane} / 2;
    auto isLand = [](Vec3 point) { return navigation().nearest(point)->distance < 0.3f; };
    // The first free place is taken, row by row from z 13 downward and in each from x -41 upward.
    // Only the four corners are tested for land, not what lies between them.
    for (Vec3 at{0, 9.68f, 13}; at.z > -4; at.z -= step)
        for (at.x = -41; at.x < -22; at.x += step) {
            const Bounds room{at - half, at + half};
            const bool isFree = std::ranges::none_of(taken, [&](const Bounds& other) {
                return other.min.x < room.max.x && room.min.x < other.max.x && other.min.z < room.max.z &&
                       room.min.z < other.max.z;
            });
            if (!isFree || !isLand(room.min) || !isLand(room.max) || !isLand({room.min.x, at.y, room.max.z}) ||
                !isLand({room.max.x, at.y, room.min.z}))
                continue;
            taken.push_back(room);
            return at;
        }
    return std::nullopt;
}

/// Everything that travelers use stands side by side on the island, as far as there is room, and guests come.
static void furnishIsland(const ScriptWords& guests) {
    DecoObjectController& island = *DecoObjectController::Instance();
    island.UnBuildAllAreaObject(DecoObjectInventory::everywhere, true);
    navigation().finish();
    std::vector<Bounds> taken;
    // Earlier rows of the table get their room first; what doesn't fit is passed over, and a
    // smaller thing may still find a place after it. The model is made only to read its kind and
    // size, and is gone before the thing itself is built.
    for (const CSVData::DecoObjectData* row : CSVDataManager::Instance().DecoObjectData()) {
        Object& model = DecoObjectController::GetDecoObjectOrigin(row->id)->make();
        auto place =
            model.get<DecoObject>()->IsSpot() ? roomOnIsland(model.get<DecoObject>()->size, taken) : std::nullopt;
        model.destroyNow();
        if (!place) continue;
        if (!island.IsHaveBuildAbleDecoObject(row->id)) island.AddDecoObject(row->id, 1, false);
        island.AddDecoObjectByHealingPoint(row->id, *place);
    }
    log(Level::Info, fmt::format("{} decorations stand on the island", taken.size()));
    std::vector<int> ids;
    for (const std::string& guest : guests) ids.push_back(parsed<int>(guest));
    TravelerInviteController::Instance()->SetGuests(ids);
}

static void followTheHand(const Scenario& scenario, const ScriptWords& words) {
    Pupil::Plan plan{.page = parsed<int>(words.at(0))};
    int pictures = 0;
    // The callback refers to local variables, so it may run only while follow() does. For page 3
    // the names begin with lesson-3-01.png.
    if (words.size() > 1 && words[1] == "pictures")
        plan.seesNewStep = [&] { scenario.shoot(fmt::format("lesson-{}-{:02}.png", plan.page, ++pictures)); };
    else if (words.size() > 1)
        plan.taps = parsed<int>(words[1]);
    Pupil::follow(plan);
}

// Takes type and count, or type, id and count: the count is the last word in both.
static void giveReward(const ScriptWords& words) {
    grant({.RewardType = parsed<DefsValue::E_RewardType>(words.at(0)),
           .RewardCount = parsed<int>(words.back()),
           .RewardId = words.size() > 2 ? parsed<int>(words[1]) : 0},
          {.flies = false});
}

/// At the spot that is nearest to the middle of the screen.
static void putTreasure(const ScriptWords& words) {
    const Camera& camera = *CameraManager::Instance()->mainCamera();
    auto spots =
        scenes().findFirst<GameScene>()->object().parentOrScene()->findAll<TreasureFindEventBehavior>(Hidden::Skip);
    if (spots.empty()) throw Error("no treasure can be found here");
    auto nearest = std::ranges::min(spots, {}, [&](const auto& spot) {
        return length(camera.toScreen(spot->treasurePosTr->transform().position()).xy() - camera.pixels() * 0.5f);
    });
    int id = parsed<int>(words.at(0)), count = parsed<int>(words.at(1));
    CSVDataManager::Instance().IsDecoRecipe(id) ? nearest->ForceMakeRecipeTreasureBox(id, count)
                                                : nearest->ForceMakeMaterialTreasureBox(id, count);
    // Relies on the new box being the last child. The fixed name lets a script find it, whatever
    // is inside.
    nearest->treasurePosTr->children().back()->setName("treasure");
}

void addWorldCommands(Scenario& scenario) {
    if (Main::CheckInstance()) Main::Instance().isTutorialSkip = true;
    scenario.commands["follow"] = [&scenario](const ScriptWords& words) { followTheHand(scenario, words); };
    scenario.commands["tutorial"] = [](const ScriptWords&) { Main::Instance().isTutorialSkip = false; };
    scenario.commands["seed"] = [](const ScriptWords& words) { dice().reseed(parsed<uint64_t>(words.at(0))); };
    scenario.commands["give"] = giveReward;
    scenario.commands["treasure"] = putTreasure;
    scenario.commands["look"] = lookAtPlace;
    scenario.commands["guests"] = seatExtras;
    scenario.commands["furnish"] = furnishIsland;
    // Each watch has its own Onlooker, so no counters or flaws carry over from the last one.
    scenario.commands["watch"] = [](const ScriptWords& words) { Onlooker().watch(parsed<double>(words.at(0))); };
    scenario.commands["appear"] = letPlaceAppear;
    scenario.commands["daytime"] = [](const ScriptWords& words) {
        WeatherController& weather = *WeatherController::Instance();
        // The running of time is switched off first, so that the hour set here stays.
        weather.OnOffUpdateTime(false);
        weather.dayTime = parsed<float>(words.at(0));
        weather.ForceUpdate();
    };
    scenario.commands["weather"] = [](const ScriptWords& words) {
        // Static, so that the hold lasts beyond the command. The next hold is taken before it
        // replaces this one.
        static Hold weather;
        weather = WeatherController::Instance()->HoldWeather(parsed<DefsValue::WeatherType>(words.at(0)));
    };
}
