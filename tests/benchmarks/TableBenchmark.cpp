#include "game/data/Table.h"
#include "game/data/tables/AllRows.h"
#include "game/shell/Main.h"

#include <benchmark/benchmark.h>

/// All design tables together; a phone should have them in 30 ms.
static void loadTables(benchmark::State& state) {
    for (auto _ : state) CSVData::eachTable([]<class Row>() { benchmark::DoNotOptimize(Table<Row>().rows().data()); });
    Main::Instance().object().destroyNow(); // whom shop rows ask; it would start the game
}
BENCHMARK(loadTables)->Unit(benchmark::kMillisecond);
