#include "game/data/TableFile.h"
#include "tools/tables/RowTypes.h"

#include <benchmark/benchmark.h>

/// All design tables together; a phone should have them in 30 ms.
static void ReadAllTables(benchmark::State& state) {
    for (auto _ : state)
        for (const ValueType* row : rowTypes()) {
            std::vector<std::shared_ptr<void>> rows;
            TableFile::readPacked(row->record().name, row->record(),
                                  [&] { return rows.emplace_back(row->make()).get(); });
        }
}
BENCHMARK(ReadAllTables)->Unit(benchmark::kMillisecond);
