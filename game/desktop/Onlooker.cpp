#include "game/desktop/Onlooker.h"

#include "engine/app/Person.h"
#include "engine/device/Log.h"
#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/actors/spots/EventSpotController.h"
#include "game/actors/spots/GateSpotController.h"
#include "game/actors/spots/VIPWanderingSpot.h"
#include "game/shell/GameScene.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

static constexpr float glance = 0.5f; ///< seconds between two looks

/// Scenes have theirs to themselves, the far end of a queue is needed only in a rush, and some guests are not there.
static bool isMeantToBeUsed(const ActionSpot& slot) {
    if (slot.commands.empty() || slot.object().findAbove<EventSpotController>()) return false;
    if (auto gate = slot.object().findAbove<GateSpotController>())
        return std::ranges::any_of(gate->destinations, [&](auto& front) { return front == &slot; });
    auto guest = slot.object().findAbove<VIPWanderingSpot>();
    return !guest || InteractiveObjectManager::Instance().GetVIPActor(guest->targetVipID);
}

void Onlooker::_LookAround() {
    const Object& world = *scenes().findFirst<GameScene>()->object().parentOrScene();
    for (const auto& slot : world.findAll<ActionSpot>(Hidden::Skip))
        if (isMeantToBeUsed(*slot) && std::ranges::find(_uses, slot, &Use::slot) == _uses.end())
            _uses.push_back({slot});
    for (const auto& actor : world.findAll<BaseActor>(Hidden::Skip))
        if (std::ranges::find(_lives, actor, &Life::actor) == _lives.end())
            _lives.push_back({.actor = actor, .errors = actor->passErrCount});
}

void Onlooker::_Follow(Life& life) {
    constexpr double longest = 120, longestWay = 300;
    if (!life.actor || !life.actor->object().active()) return;
    const BaseActor& actor = *life.actor;
    const auto& world = InteractiveObjectManager::Instance();
    const std::string name = actor.object().name();

    if (const int errors = std::exchange(life.errors, actor.passErrCount); actor.passErrCount != errors) {
        _pathErrors += std::max(actor.passErrCount - errors, 1);
    }
    const bool moved = distance(std::exchange(life.place, actor.transform().position()), life.place) > 0.002f;
    life.still = moved || actor.IsPausing() ? 0 : life.still + glance;
    life.underWay = world.IsTransportingActor(actor) ? life.underWay + glance : 0;
    if (life.still > longest)
        _flaws.insert(fmt::format("{} stands still, and does {} at {}", name, enumName(actor.CurUpperAction()),
                                  actor.InteractedSpot() ? actor.InteractedSpot()->object().path() : "no spot"));
    if (life.underWay > longestWay) _flaws.insert(fmt::format("{} is only on its way", name));
}

void Onlooker::_Follow(Use& use) {
    if (!use.slot || !use.slot->object().active()) return;
    use.seconds += glance;
    use.wasUsed |= bool(use.slot->InteractedActor());
}

void Onlooker::watch(double minutes) {
    constexpr double chance = 1500; ///< seconds in which a slot is used
    const int glances = int(minutes * 60 / glance);
    for (int i = 0; i < glances; i++) {
        if (i % 20 == 0) _LookAround();
        engine::person::wait(glance);
        for (Life& life : _lives) _Follow(life);
        for (Use& use : _uses) _Follow(use);
    }
    size_t used = 0;
    for (const Use& use : _uses) {
        used += use.wasUsed;
        if (use.slot && !use.wasUsed && use.seconds > chance) _flaws.insert("nobody uses " + use.slot->object().path());
    }
    const double errorsAnHour = _pathErrors * 60 / minutes;
    engine::log(engine::Level::Info, fmt::format("{} travelers used {} of {} slots, with {:.0f} path errors an hour",
                                                 _lives.size(), used, _uses.size(), errorsAnHour));
    if (errorsAnHour > 6) _flaws.insert(fmt::format("{:.0f} ways an hour lead nowhere", errorsAnHour));
    if (!_flaws.empty()) throw Error(fmt::format("{}", fmt::join(_flaws, "\n")));
}
