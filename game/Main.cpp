#include "engine/app/App.h"
#include "engine/app/Scenario.h"
#include "engine/content/Content.h"
#include "engine/device/Alert.h"
#include "engine/device/Device.h"
#include "engine/device/Folders.h"
#include "engine/device/Log.h"
#include "engine/device/Window.h"
#include "engine/fields/Json.h"
#include "engine/fields/Text.h"
#include "engine/math/Random.h"
#include "engine/nav/Navigation.h"
#include "engine/store/Store.h"
#include "engine/store/StoreFile.h"
#include "engine/template/Template.h"
#include "engine/time/Clocks.h"
#include "game/Options.h"
#include "game/desktop/Answers.h"
#include "game/desktop/ContactSheet.h"
#include "game/desktop/HouseAds.h"
#include "game/desktop/LobbyCommands.h"
#include "game/desktop/PriceWatch.h"
#include "game/desktop/WorldCommands.h"
#include "game/framework/time/GameTimer.h"
#include "game/net/DeviceKey.h"
#include "game/net/ServerInfo.h"
#include "game/platform/ServiceLog.h"
#include "game/shell/Shortcuts.h"
#include "game/state/SaveBuckets.h"
#include "server/Plans.h"
#include "server/WebServer.h"

#include <csignal>
#include <fstream>
#include <iostream>
#include <malloc.h>
#include <random>
#include <unistd.h>
#include <utility>

using namespace engine;

static bool isWatched = false; ///< by a player, who may have no terminal
static char** startArguments = nullptr;
static double deviceAhead = 0; ///< seconds by which a script has set the clock wrong

static void tellFault(const std::string& text) {
    std::cerr << text << '\n';
    if (isWatched) alert("Fernhollow", text);
}

/// A restart in a played script is a true one: the process becomes a new one, which finds what was saved.
[[noreturn]] static void startAgain(size_t line) {
    std::vector<std::string> words;
    for (char** word = startArguments; *word; word++) words.push_back(*word);
    words.insert(words.end(), {"--from", toText(int64_t(line)), "--now", toText(clocks().device() - deviceAhead)});
    std::vector<char*> pointers;
    for (std::string& word : words) pointers.push_back(word.data());
    pointers.push_back(nullptr);
    execv("/proc/self/exe", pointers.data());
    throw Error("the program can't start again");
}

/// How a script reads a value of the player's state.
static std::string savedValue(std::string_view record, std::string_view field) {
    std::string key = SaveBuckets::keyOf(record);
    if (!store().has(key)) throw Error("nothing is saved as " + key);
    Json saved = Json::parse(store().text(key));
    const Json* value = &saved;
    for (std::string_view step : split(field, '.')) {
        value = value->type() == Json::Type::List ? &(*value)[size_t(std::atoi(std::string(step).c_str()))]
                                                  : &(*value)[step];
        if (value->isNone()) throw Error(key + " has no " + std::string(field));
    }
    return value->text();
}

/// The same with another value at that path, through objects and lists.
template <class Path> static Json withValue(const Json& saved, Path path, const std::string& value) {
    if (path.empty()) return value;
    const std::string name(path.front());
    Json changed = saved;
    if (saved.type() != Json::Type::List) {
        changed.set(name, withValue(saved[name], path.subspan(1), value));
        return changed;
    }
    changed = Json::list();
    for (size_t i = 0; i < saved.size(); i++)
        changed.add(std::to_string(i) == name ? withValue(saved[i], path.subspan(1), value) : saved[i]);
    return changed;
}

static void changeSaved(const std::vector<std::string>& words) {
    auto name = split(words.at(0), '.');
    std::string key = SaveBuckets::keyOf(name.at(0));
    const Json saved = Json::parse(store().text(key));
    store().set(key, withValue(saved, std::span(name).subspan(1), words.at(1)).write());
}

/// Where the services' log has the text, from a place on; the place after it.
static std::optional<size_t> findLogged(const std::string& text, size_t from) {
    std::ifstream file(serviceLogFile());
    size_t place = std::string(std::istreambuf_iterator(file), {}).find(text, from);
    return place == std::string::npos ? std::nullopt : std::optional(place + text.size());
}

/// What becomes of the next answers of a service.
static void planAnswers(const std::vector<std::string>& words) {
    if (words.size() < 2) throw Error("expected what a service is asked for, and how it answers");
    for (size_t i = 1; i < words.size(); i++) answers().plan(words[0], words[i]);
}

static HeadStart::Stage stageNamed(const std::vector<std::string>& words) {
    for (auto& stage : enumType(HeadStart::Stage()).members())
        if (words.size() == 1 && equalIgnoringCase(stage.name, words[0])) return HeadStart::Stage(stage.value);
    throw Error("expected camp, day, week or month");
}

/// As the device's owner may; neither the server's clock nor the time that has passed changes with it.
static void setDeviceClock(double ahead, server::GameServer& server) {
    clocks().play(clocks().device() + ahead - std::exchange(deviceAhead, ahead));
    server.deviceAhead = ahead;
}

/// Plays the script to its end, or to a line that wants the game to start again.
static std::optional<size_t> play(Scenario& scenario, const Options& options, server::WebServer* server) {
    if (options.from == 0) store().set("term_agree", true); // whoever writes a script has agreed to the terms
    scenario.missingTexts = {"key Not Found", "LocalKey Empty"};
    if (!options.sheets.empty()) scenario.look = [&] { return contactSheet(scenario.missingTexts); };
    scenario.commands["begin"] = [](const std::vector<std::string>& words) {
        HouseAds::answerInAdvance(); // a player who has come so far was asked long ago
        Shortcuts::begin(stageNamed(words));
    };
    scenario.commands["translate"] = [](const std::vector<std::string>&) {
        if (std::string left = textsLeftInEnglish(); !left.empty()) throw Error(left);
    };
    scenario.commands["kill"] = [&](const std::vector<std::string>&) { startAgain(scenario.nextLine()); };
    scenario.commands["deviceClock"] = [&](const std::vector<std::string>& words) {
        if (!server || words.size() != 1) throw Error("expected seconds, and the game's own server");
        setDeviceClock(std::stod(words[0]), server->game());
    };
    scenario.commands["lobby"] = [](const std::vector<std::string>&) { Shortcuts::reachLobby(); };
    scenario.saved = savedValue;
    addWorldCommands(scenario);
    addLobbyCommands(scenario);
    PriceWatch prices;
    scenario.commands["event"] = [](const std::vector<std::string>& words) {
        playEventsFrom(
            server::Plans::read().nextStartOf(parsed<int>(words.at(0)), GameTimer::Instance().CurrentTime()));
    };
    scenario.commands["server"] = [&](const std::vector<std::string>& words) {
        if (!server || words.size() < 2) throw Error("expected an API of the game's own server, and what it answers");
        for (size_t i = 1; i < words.size(); i++) server->mishaps.add(words[0], words[i]);
    };
    scenario.commands["damage"] = [](const std::vector<std::string>& words) {
        std::string key = SaveBuckets::keyOf(words.at(0)), text = store().text(key);
        store().set(key, text.substr(0, text.size() / 2));
    };
    scenario.commands["service"] = planAnswers;
    scenario.commands["account"] = [](const std::vector<std::string>& words) {
        settings().set("accountToken", words.at(0));
    };
    scenario.commands["change"] = changeSaved;
    size_t logRead = 0;
    scenario.expectations["logged"] = [&](const std::string& text) {
        auto end = findLogged(text, logRead);
        if (!end) throw Error("the log of the services has no such text");
        logRead = *end;
    };
    scenario.expectations["unlogged"] = [&](const std::string& text) {
        if (findLogged(text, logRead)) throw Error("the log of the services has it");
    };
    if (scenario.play(options.from) == Scenario::End::Done) return std::nullopt;
    tellEnd();
    return scenario.nextLine();
}

static std::filesystem::path serverFile() { return dataFolder() / "server.db"; }

/// The game brings its own server, unless it knows of one.
static std::unique_ptr<server::WebServer> findServer(const Options& options) {
    ServerInfo& info = ServerInfo::Instance();
    info.webServer = options.server;
    if (!info.GetWasServerIP().empty()) return nullptr;
    auto own = std::make_unique<server::WebServer>(serverFile());
    info.webServer = own->address();
    return own;
}

/// Until somebody ends it. All is in one file then, which can be copied or replaced.
static void serve(const Options& options) {
#ifdef __GLIBC__
    mallopt(M_MMAP_THRESHOLD, 256'000); // or each thread would keep the room of the largest request that it has seen
#endif
    sigset_t ends;
    sigemptyset(&ends);
    for (int signal : {SIGTERM, SIGINT, SIGHUP}) {
        struct sigaction given;
        sigaction(signal, nullptr, &given);
        if (given.sa_handler != SIG_IGN) sigaddset(&ends, signal); // nohup has it live on
    }
    pthread_sigmask(SIG_BLOCK, &ends, nullptr); // in the threads of the server, too
    server::WebServer server(serverFile(), options.serve->host, options.serve->port, true);
    if (options.now) server.game().deviceAhead = clocks().device() - options.now;
    std::cout << "The server keeps its players in " << serverFile().string() << " and listens at " << server.address()
              << std::endl;
    int signal = 0;
    sigwait(&ends, &signal);
}

static std::optional<size_t> run(const Options& options, Scenario* scenario = nullptr) {
    dice().reseed(options.seed.value_or(scenario ? 1 : std::random_device{}()));
    if (!options.language.empty()) device().setLocale(options.language);
    StoreFile saved(dataFolder() / "saved.db");
    saved.failing.add(Callback<void(std::string)>(tellFault));
    keepSpareKeyIn(dataFolder() / "spare.key");
    Window window({.width = options.width, .height = options.height, .offscreen = options.offscreen});
    window.setInsets({0, 0, 0, float(options.notch)});
    Asset<Template>::fromText(scenario && !scenario->scene().empty() ? scenario->scene() : options.scene)->make();
    auto ownServer = findServer(options);
    navigation().refresh();
    navigation().finish();
    if (scenario) return play(*scenario, options, ownServer.get());
    runUntilClosed();
    return std::nullopt;
}

/// A script starts without a save. After a restart it finds its own: the process keeps its number.
static std::optional<size_t> runScript(const Options& options) {
    std::filesystem::path folder = std::filesystem::temp_directory_path() / ("fernhollow-" + toText(int64_t(getpid())));
    if (options.from == 0) std::filesystem::remove_all(folder);
    keepFilesIn(folder);
    // With threads a software driver holds on to old pictures by chance, which would look like growth.
    setenv("LP_NUM_THREADS", "0", false);
    // So that Ctrl+C ends it: no frame of a script asks whether the window was closed.
    setenv("SDL_NO_SIGNAL_HANDLERS", "1", true);
    constexpr double aMondayMorning = 1767603600;
    clocks().play(options.now ? options.now : aMondayMorning);
    Scenario scenario(options.script, options.sheets.empty() ? "build/pictures" : options.sheets);
    std::optional<size_t> restart = run(options, &scenario);
    if (!restart) std::filesystem::remove_all(folder);
    return restart;
}

int main(int count, char** arguments) {
    startArguments = arguments;
    std::signal(SIGPIPE, SIG_IGN); // nothing ends because nobody reads its lines any more
    try {
        Options options = readOptions(count, arguments);
        if (options.help) {
            std::cout << optionsHelp();
            return 0;
        }
        // Started from elsewhere, as by a double click, it is in the project's folder build.
        if (!std::filesystem::exists("build/content"))
            std::filesystem::current_path(std::filesystem::canonical("/proc/self/exe").parent_path().parent_path());
        isWatched = !options.offscreen && !options.serve && options.script.empty();
        content().addFolder("content");
        content().addFolder("build/content");
        if (options.serve) {
            serve(options);
            return 0;
        }
        auto restart = options.script.empty() ? run(options) : runScript(options);
        if (restart) startAgain(*restart);
        return 0;
    } catch (const NoDisplay& fault) {
        std::cerr << fault.what() << "\nFor a picture without one: echo 'shot game.png' | ./play --script /dev/stdin\n";
        return 1;
    } catch (const std::exception& fault) {
        tellFault(fault.what());
        return 1;
    }
}
