/*
 * Registers the commands by which scripts reach events, quests, screens and a simulated player.
 * Each command reads its words, changes the running game through its controllers and throws an
 * Error when what it was asked for does not exist. Registering also sets
 * EventController::takePlace from the settings, so a script's choice about events lasts over a new
 * start.
 */
#include "game/desktop/LobbyCommands.h"

#include "engine/app/Holding.h"
#include "engine/app/Scenario.h"
#include "engine/device/Log.h"
#include "engine/math/Random.h"
#include "engine/store/Store.h"
#include "engine/time/Clocks.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/EventData.h"
#include "game/desktop/Newcomer.h"
#include "game/events/EventController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/loop/Main.h"
#include "game/framework/time/GameTimer.h"
#include "game/lobby/MenuUI.h"
#include "game/quests/DefsShortcut.h"
#include "game/shell/Shortcuts.h"
#include "game/ui/UIManager.h"

#include <fmt/format.h>

static constexpr const char* playsEvents = "ScriptPlaysEvents";

void playEventsFrom(double time) {
    // Skips the distance to the wanted time and 5 more: at 1000 with a target of 4000 it skips
    // 3005.
    clocks().skip(time - GameTimer::Instance().CurrentTime() + 5);
    // The setting is for later starts, where addLobbyCommands() reads it, and takePlace is for
    // this one. Both stand before the restart, so that the game comes up with events.
    settings().set(playsEvents, true);
    EventController::takePlace = true;
    Main::Instance().RestartGame(true);
    Shortcuts::reachLobby();
}

// All commands share one newcomer, so what it has seen and grown tired of carries over from one
// command to the next. Its seed is drawn at the first use.
static Newcomer& newcomer() {
    static Newcomer newcomer(dice().bits());
    return newcomer;
}

void addLobbyCommands(Scenario& scenario) {
    using Words = std::vector<std::string>;
    scenario.commands["eventButton"] = [](const Words& words) {
        auto event = CSVDataManager::Instance().GetEventData(parsed<int>(words.at(0)));
        if (!event) throw Error("there is no such event");
        UIManager::Instance().menuUI->SetOpenEventBtn(event, words.size() > 1, true);
        MessageSender::Instance().OpenMainEvent(event->id);
    };
    scenario.commands["shortcut"] = [](const Words& words) {
        auto term = parsed<DefsQuest::E_QuestTermType>(words.at(0));
        // Without a second word the condition is -1, for the check as well as for the shortcut
        // itself.
        int conditionId = words.size() > 1 ? parsed<int>(words[1]) : -1;
        if (!DefsShortcut::IsShortCutQuest(term, conditionId)) throw Error("such a quest has no shortcut now");
        DefsShortcut::ShorcutQuest(term, conditionId);
    };
    scenario.commands["census"] = [](const Words&) {
        auto [objects, bytes] = Holding::now();
        // The shift divides by 1048576 and rounds down, so 5767168 bytes are reported as 5 MB.
        std::string report = fmt::format("{} objects, {} MB, and of screens", objects, bytes >> 20);
        for (const Ref<UIBase>& screen : UIManager::Instance().GetAllUI()) report += " " + screen->name();
        log(Level::Info, report);
    };
    scenario.commands["events"] = [](const Words&) {
        settings().set(playsEvents, true);
        EventController::takePlace = true;
    };
    scenario.commands["newcomer"] = [](const Words& words) {
        newcomer().watchesAds = words.size() == 1; // or it says: without ads
        newcomer().play(parsed<double>(words.at(0)));
    };
    scenario.commands["dots"] = [](const Words&) { newcomer().followDots(); };
    scenario.commands["home"] = [](const Words&) { newcomer().goHome(); };
    // Scripts that say nothing of events are spared them: they would find others on each day that they are played.
    EventController::takePlace = settings().flag(playsEvents);
    scenario.commands["open"] = [](const Words& words) {
        auto type = enumType(E_UIType{}).find(words.at(0));
        if (!type) throw Error("there is no such screen");
        UIManager::Instance().Show(E_UIType(type->value));
    };
}
