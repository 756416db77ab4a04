#include "game/desktop/WorldCommands.h"

#include "engine/app/Scenario.h"
#include "engine/math/Random.h"
#include "engine/render/Camera.h"
#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/actors/behaviors/TreasureFindEventBehavior.h"
#include "game/actors/spots/ActionSpot.h"
#include "game/camera/CameraManager.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelerData.h"
#include "game/desktop/Onlooker.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/loop/Main.h"
#include "game/rewards/Grant.h"
#include "game/scenery/TravelArea.h"
#include "game/scenery/TravelPlace.h"
#include "game/scenery/weather/WeatherController.h"
#include "game/shell/GameScene.h"
#include "game/tutorial/Pupil.h"
#include "game/ui/UIManager.h"

#include <fmt/format.h>

using ScriptWords = std::vector<std::string>;

static TravelPlace& placeNamed(const ScriptWords& words) {
    Ref<TravelPlace> place = TravelAreaController::Instance()->GetTravelPlace(parsed<int>(words.at(0)));
    if (!place) throw Error("there is no such place");
    return *place;
}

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

static void lookAtPlace(const ScriptWords& words) {
    const TravelPlace& place = placeNamed(words);
    showPlacesUpTo(place.PlaceId());
    auto number = [&](size_t index, float usual) { return index < words.size() ? parsed<float>(words[index]) : usual; };
    CameraMoveData view{{}, {34, 0, 0}, number(1, 30)};
    view.cameraPos = place.startPosition + Vec3{number(2, 0), 0.5f, number(3, 0)} - view.cameraFoward() * 43;
    CameraManager::Instance()->ChangeCamera(CameraStateType::OnlyShow, view);
    UIManager::Instance().VisibleUI(false);
}

static void letPlaceAppear(const ScriptWords& words) {
    TravelPlace& place = placeNamed(words);
    showPlacesUpTo(place.PlaceId() - 1);
    TravelAreaController::Instance()->_OpenTravelArea(place.PlaceId(), true);
}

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
    for (const Ref<BaseActor>& extra : std::exchange(extras, {})) {
        if (!extra) continue;
        extra->Reset();
        extra->OnDisableInteraction();
        extra->object().destroyNow();
    }
    TravelPlace& place = placeNamed(words);
    for (const Ref<BaseSpot>& spot : place.travelAreaDictionary.at(0)->object().findAll<BaseSpot>(Hidden::Skip)) {
        for (std::vector<Ref<BaseActor>> next; !spot->IsChildSpot() && next.empty();) {
            extras.push_back(next.emplace_back(makeExtra(*place.object().parent(), spot->navGroupId)));
            spot.as<ActionSpot>() ? seatAlone(*spot, next) : spot->Resume(next);
            if (!next.empty()) next[0]->DoHideActor(false);
        }
    }
}

static void followTheHand(const Scenario& scenario, const ScriptWords& words) {
    Pupil::Plan plan{.page = parsed<int>(words.at(0))};
    int pictures = 0;
    if (words.size() > 1 && words[1] == "pictures")
        plan.seesNewStep = [&] { scenario.shoot(fmt::format("lesson-{}-{:02}.png", plan.page, ++pictures)); };
    else if (words.size() > 1)
        plan.taps = parsed<int>(words[1]);
    Pupil::follow(plan);
}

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
    nearest->treasurePosTr->children().back()->setName("treasure");
}

void addWorldCommands(Scenario& scenario) {
    if (Main::CheckInstance()) Main::Instance().isTutorialSkip = true;
    scenario.commands["follow"] = [&scenario](const ScriptWords& words) { followTheHand(scenario, words); };
    scenario.commands["tutorial"] = [](const ScriptWords&) { Main::Instance().isTutorialSkip = false; };
    scenario.commands["give"] = giveReward;
    scenario.commands["treasure"] = putTreasure;
    scenario.commands["look"] = lookAtPlace;
    scenario.commands["guests"] = seatExtras;
    scenario.commands["watch"] = [](const ScriptWords& words) { Onlooker().watch(parsed<double>(words.at(0))); };
    scenario.commands["arrive"] = [](const ScriptWords&) { TravelAreaController::Instance()->DoEventAniTraveler({}); };
    scenario.commands["appear"] = letPlaceAppear;
    scenario.commands["daytime"] = [](const ScriptWords& words) {
        WeatherController& weather = *WeatherController::Instance();
        weather.OnOffUpdateTime(false);
        weather.dayTime = parsed<float>(words.at(0));
        weather.ForceUpdate();
    };
    scenario.commands["weather"] = [](const ScriptWords& words) {
        WeatherController::Instance()->StartChangeWeather(parsed<DefsValue::WeatherType>(words.at(0)));
    };
}
