/*
 * Times how long it takes to save the progress of a player who has gathered a great deal. The
 * benchmark fills the two records, LocalUserInfo and DecoDataInfo, once through playForAYear. Each
 * round then empties the store, has both records put themselves into it and writes it out with
 * saveStores.
 */
#include "engine/store/Store.h"
#include "engine/store/StoreFile.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"
#include "tests/TestFolder.h"

#include <benchmark/benchmark.h>

namespace {

/// What somebody has gathered who plays every day.
void playForAYear(LocalUserInfo& player, DecoDataInfo& deco) {
    for (int id = 1; id <= 200; id++)
        player.Traveler.Travelers.push_back({.id = id,
                                             .hlv = 7,
                                             .letters = std::vector<int>(7, 1),
                                             .accParts = {{AttachPivotType::Head, 20001, true},
                                                          {AttachPivotType::Neck, 20002, true},
                                                          {AttachPivotType::Back, 20003, true}}});
    for (int id = 1; id <= 1500; id++) player.Inventory.list.push_back({.id = 10000 + id, .cnt = 99, .bCnt = "0"});
    for (int id = 1; id <= 40; id++) player.SaveLocalTravelData(id, 500);
    for (int id = 1; id <= 150; id++) player.GetLocalDreamPictureData(id);
    for (int id = 1; id <= 300; id++) {
        player.BuyPackageItem(id, id);
        player.AddPackageAlarmData(id, false, id);
        player.SaveTokenMissionData(id, id, 5, true);
        // The marks are spread over five groups, 0 to 4, with 60 ids in each.
        player.AddInventoryNewMark(id % 5, id);
        player.Tutorial.ClearTutorials.push_back(id);
    }
    // The 1000 pieces share 300 ids, so the first hundred ids come four times and the others three
    // times.
    for (int i = 0; i < 1000; i++) deco.AddDecoObjectInventory(40000 + i % 300);
    for (int id = 1; id <= 300; id++) deco.DecoMaking.infoList.push_back({.recipeId = 40000 + id});
    // Each slot gets 200 pieces, so that the presets weigh as much as the inventory does.
    for (auto& preset : deco.DecoPresetList.slots)
        for (int i = 0; i < 200; i++) preset.AddInfo(i, 99, {1.5f, 0, -2.25f}, 90, true);
}

/// A frame in which every part of the save has changed. It should take less than 5 ms.
void SaveAYearOfPlay(benchmark::State& state) {
    // Stays open for the whole benchmark, as the saving in the loop needs it.
    StoreFile file(testFolder() / "saved.db");
    // What earlier benchmarks left in the shared store would otherwise be loaded and saved along.
    store().clear();
    Object& world = Object::make("world");
    auto& player = world.add<LocalUserInfo>();
    auto& deco = world.add<DecoDataInfo>();
    // Both begin with their initial data before anything is added to them.
    player.LoadUserInfoInit();
    deco.LoadDecoInfoInit();
    playForAYear(player, deco);
    for (auto _ : state) {
        state.PauseTiming();
        store().clear(); // so that all of it is new
        state.ResumeTiming();
        // Both records have to be in the store before saveStores, which would otherwise miss their
        // changes.
        player.SaveAllData();
        deco.UpdateDecoInfo();
        saveStores();
    }
    state.counters["KB"] = double(player.GetLocalStringData().size() + deco.GetLocalStringData().size()) / 1024;
    world.destroyNow();
}
BENCHMARK(SaveAYearOfPlay)->Unit(benchmark::kMillisecond);

} // namespace
