#include "engine/app/App.h"
#include "engine/content/Content.h"

#include <benchmark/benchmark.h>
#include <string>
#include <sys/wait.h>
#include <unistd.h>

/// Those that start the whole game have a process for themselves. Neither the game nor the others could end what the
/// other has left.
static void runAll() {
    const std::string ofTheGame = "Decorat|Screen";
    const pid_t game = fork();
    if (game != 0) waitpid(game, nullptr, 0);
    benchmark::RunSpecifiedBenchmarks(game == 0 ? ofTheGame : "-" + ofTheGame);
}

int main(int count, char** arguments) {
    for (const char* folder : {"content", "build/content", "tests/benchmarks"}) engine::content().addFolder(folder);
    benchmark::Initialize(&count, arguments);
    if (benchmark::GetBenchmarkFilter().empty())
        runAll();
    else
        benchmark::RunSpecifiedBenchmarks();
    engine::tellEnd();
}
