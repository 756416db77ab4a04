#include "engine/app/App.h"
#include "engine/app/Scenario.h"
#include "engine/content/Content.h"
#include "engine/device/Window.h"
#include "engine/fields/Text.h"
#include "engine/math/Random.h"
#include "engine/object/Frames.h"
#include "engine/render/Camera.h"
#include "engine/template/Template.h"
#include "engine/time/Clocks.h"
#include "game/Options.h"

#include <iostream>
#include <unistd.h>

using namespace engine;

/// A restart in a played script is a true one: the process becomes a new one, which finds what was saved.
[[noreturn]] static void startAgain(char** arguments, size_t line) {
    std::vector<std::string> words(arguments, arguments + 1);
    for (char** word = arguments + 1; *word; word++) words.push_back(*word);
    words.insert(words.end(), {"--from", toText(int64_t(line)), "--now", toText(clocks().device())});
    std::vector<char*> pointers;
    for (std::string& word : words) pointers.push_back(word.data());
    pointers.push_back(nullptr);
    execv("/proc/self/exe", pointers.data());
    throw Error("the program can't start again");
}

static void play(const Options& options, char** arguments) {
    clocks().play(options.now);
    Scenario scenario(options.script, "build/pictures");
    if (scenario.play(options.from) == Scenario::End::Restart) {
        frames().quit();
        startAgain(arguments, scenario.nextLine());
    }
}

int main(int count, char** arguments) {
    try {
        Options options = readOptions(count, arguments);
        if (options.help) {
            std::cout << optionsHelp();
            return 0;
        }
        content().addFolder("content");
        content().addFolder("build/content");
        dice().reseed(options.seed);
        Window window({.width = options.width, .height = options.height, .offscreen = options.offscreen});
        if (auto scene = Asset<Template>::find(options.scene))
            scene->make();
        else
            Object::make("Sky").add<Camera>();
        options.script.empty() ? runUntilClosed() : play(options, arguments);
        return 0;
    } catch (const NoDisplay& fault) {
        std::cerr << fault.what() << "\nFor a picture without one: echo 'shot game.png' | ./play --script /dev/stdin\n";
        return 1;
    } catch (const std::exception& fault) {
        std::cerr << fault.what() << '\n';
        return 1;
    }
}
