/*
 * Times the places of the world without the rest of the game: reading them, finding where one can
 * walk, running a frame and drawing. Each benchmark makes a Stage, which owns a scene with a
 * camera, and fills it with what it needs. Those that draw open the window first, then place the
 * camera, choose a quality and hand over to drawOverAndOver. When the stage goes, it takes its
 * objects along and sets the shared navigation and renderer back.
 */
#include "engine/app/App.h"
#include "engine/nav/Navigation.h"
#include "engine/object/Frames.h"
#include "engine/render/Camera.h"
#include "engine/render/RenderTarget.h"
#include "engine/render/Renderer.h"
#include "engine/template/Template.h"
#include "game/camera/CameraManager.h"
#include "game/camera/GraphicManager.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelPlaceData.h"
#include "game/data/tables/TravelerData.h"
#include "game/scenery/NotMoveCloudBox.h"
#include "game/scenery/TravelPlace.h"
#include "tests/benchmarks/BenchmarkWindow.h"

#include <benchmark/benchmark.h>
#include <sys/resource.h>

namespace {

/// Things that last as long as it does, and a camera to look at them.
class Stage {
public:
    Stage() {
        clocks().play(0); // so that it draws as the game does after some seconds
        camera_.effects = true;
        scene_.add<CameraManager>(); // or each cloud would search for it in each frame
        make("sound-manager");
    }
    ~Stage() {
        scene_.destroyNow();
        frames().bury();
        // Navigation and renderer belong to the whole program and not to the scene, so they have
        // to be put back by hand before the next benchmark.
        navigation().clear();
        renderer().quality = mediumQuality;
    }
    Object& make(const std::string& name) { return Asset<Template>::find(name)->make(&scene_); }
    void makeAllPlaces() {
        make("sea");
        make("clouds").get<NotMoveCloudBox>()->MakeRoom(24, 0);
        // The places follow the order of the table, and DrawAPlace picks them by their position in
        // it.
        for (const auto& [id, row] : CSVDataManager::Instance().TravelPlaceDataDic())
            places.push_back(make(row->assets_bundle + "/" + row->prefab).get<TravelPlace>());
    }
    // 24 up and 35.3 back is a slope of about 34 degrees, the angle of the camera, so the middle
    // stands in the centre of the view.
    void lookAt(Vec3 middle) { camera_.transform().setPose(middle + Vec3{0, 24, -35.3f}, Quat::euler(34, 0, 0)); }
    void drawIn(QualityType quality) {
        constexpr Quality levels[]{lowQuality, mediumQuality, highQuality};
        // The quality is the index here, so the levels must stand in the order of QualityType.
        renderer().quality = levels[int(quality)];
        camera_.smoothing = quality != QualityType::Low;
        GraphicManager::Instance().MaterialChange(quality);
    }

    std::vector<Ref<TravelPlace>> places;

private:
    // Must be declared before the camera, which is made as its child.
    Object& scene_ = Object::make("scene");
    Camera& camera_ = Object::make("camera", &scene_).add<Camera>();
};

void drawOverAndOver(benchmark::State& state) {
    // Left out of the timing, as it would weigh heavily among only 20 rounds.
    runFrame(1 / 60.f); // with all that is drawn for the first time
    readWindow();
    for (auto _ : state) {
        runFrame(1 / 60.f);
        // Reading the picture back is timed too, as the frame alone may return before the driver
        // has drawn it.
        readWindow();
    }
}

void ReadAllPlaces(benchmark::State& state) {
    // The stage has no name and so ends with the statement: each round times making and clearing
    // up.
    for (auto _ : state) Stage().makeAllPlaces();
}

void FindWhereToWalkInAllPlaces(benchmark::State& state) {
    Stage stage;
    stage.makeAllPlaces();
    // Asked of the first place alone, once all the others stand.
    for (auto _ : state) stage.places[0]->LoadGraphData(true);
}

/// Without a window, as the driver that draws in software takes more memory than the game.
void RunAFrameOfAllPlaces(benchmark::State& state) {
    Stage stage;
    stage.makeAllPlaces();
    stage.places[0]->LoadGraphData(true);
    for (const auto* row : CSVDataManager::Instance().TravelerData())
        stage.make(row->prefab).hide(); // for their memory
    for (auto _ : state) runFrame(1 / 60.f, Drawing::Off);
    rusage used;
    getrusage(RUSAGE_SELF, &used);
    // Linux gives the peak in kB. It is the peak of the whole process, so benchmarks that ran
    // before this one count as well.
    state.counters["MB"] = double(used.ru_maxrss) / 1024;
}

/// What the views of the world are measured against.
void DrawTheStageOfTheGallery(benchmark::State& state) {
    benchmarkWindow();
    Stage stage;
    stage.make(state.range(0) ? "night" : "day");
    stage.make("camp");
    stage.lookAt({});
    stage.drawIn(QualityType::Medium);
    drawOverAndOver(state);
}

void DrawAPlace(benchmark::State& state) {
    benchmarkWindow();
    Stage stage;
    stage.make(state.range(1) ? "night" : "day");
    stage.makeAllPlaces();
    // Places are counted from 1 in the arguments and from 0 in the list: place 24 is at 23.
    stage.lookAt(stage.places.at(size_t(state.range(0) - 1))->startPosition);
    stage.drawIn(QualityType(state.range(2)));
    drawOverAndOver(state);
}

void byProcessorTime(benchmark::internal::Benchmark* one) {
    // The work may be spread over threads, so the time of the whole process is taken and not that
    // of this thread.
    one->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime()->Iterations(20);
}

BENCHMARK(ReadAllPlaces)->Unit(benchmark::kMillisecond)->Iterations(1)->MeasureProcessCPUTime();
BENCHMARK(FindWhereToWalkInAllPlaces)->Unit(benchmark::kMillisecond)->Iterations(1)->MeasureProcessCPUTime();
BENCHMARK(RunAFrameOfAllPlaces)->Unit(benchmark::kMillisecond);
BENCHMARK(DrawTheStageOfTheGallery)->ArgName("night")->DenseRange(0, 1)->Apply(byProcessorTime);
// 24 places by day and by night in three qualities make 144 runs.
BENCHMARK(DrawAPlace)
    ->ArgNames({"place", "night", "quality"})
    ->ArgsProduct({benchmark::CreateDenseRange(1, 24, 1), {0, 1}, {0, 1, 2}})
    ->Apply(byProcessorTime);

} // namespace
