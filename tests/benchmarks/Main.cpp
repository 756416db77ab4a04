#include "engine/content/Content.h"

#include <benchmark/benchmark.h>

int main(int count, char** arguments) {
    for (const char* folder : {"content", "build/content", "tests/benchmarks"}) engine::content().addFolder(folder);
    benchmark::Initialize(&count, arguments);
    benchmark::RunSpecifiedBenchmarks();
}
