/*
 * Looks at the running game twice a second and gathers what seems dead in it: travelers that stand
 * still or are on their way too long, slots that nobody takes, and too many path errors. watch()
 * drives it: every ten seconds _LookAround() adds new slots and actors, and after each wait both
 * _Follow() bring their counters up to date. Flaws are kept as text in a set, so one that is
 * worded alike at many looks is told once. They are thrown together at the end, in one Error.
 */
#include "game/desktop/Onlooker.h"

#include "engine/app/Person.h"
#include "engine/device/Log.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/actors/VIPActor.h"
#include "game/actors/behaviors/TreasureFindEventBehavior.h"
#include "game/actors/spots/ActorSpotController.h"
#include "game/actors/spots/ConditionSpotController.h"
#include "game/actors/spots/EventSpotController.h"
#include "game/actors/spots/GateSpotController.h"
#include "game/actors/spots/MovableSpotCarrier.h"
#include "game/actors/spots/VIPSpotController.h"
#include "game/actors/spots/VIPWanderingSpot.h"
#include "game/shell/GameScene.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

static constexpr float glance = 0.5f; ///< seconds between two looks

/// Scenes have theirs to themselves, all but the front of a queue and the first seat of the balloon is needed only in a
/// rush, the island's door only by those who are invited, some seats only when their land comes into view, by their
/// owner, by who meets a special guest or has found something, and some guests are not there.
static bool isMeantToBeUsed(const ActionSpot& slot) {
    // A lone command of 0 to 1 seconds counts as passed at once: clamp01 leaves 0.8 as it is, but
    // turns 3 into 1 and -1 into 0, so slots with those stay in.
    const bool isPassedAtOnce =
        slot.commands.empty() ||
        (slot.commands.size() == 1 && slot.commands[0].duration == clamp01(slot.commands[0].duration));
    if (isPassedAtOnce || slot.object().findAbove<EventSpotController>()) return false;
    if (auto gate = slot.object().findAbove<GateSpotController>())
        return gate->navGroupId != NavGroup::DecoIsland && gate->destinations.front() == &slot;
    if (auto balloon = slot.object().findAbove<MovableSpotCarrier>())
        return balloon->takeOffDestination.front() == &slot || balloon->takeOffDepature.front() == &slot;
    if (slot.object().findAbove<VIPSpotController>() || slot.object().findAbove<ActorSpotController>()) return false;
    const auto searches = slot.object().parent()->findAll<TreasureFindEventBehavior>();
    if (std::ranges::any_of(searches, [&](auto& search) { return search->successSpot == &slot; })) return false;
    if (slot.name() == "own" && slot.object().findAbove<ConditionSpotController>()) return false;
    auto kept = slot.object().findAbove<VIPWanderingSpot>();
    if (!kept) return true;
    auto guest = InteractiveObjectManager::Instance().GetVIPActor(kept->targetVipID);
    // A guest who isn't there rules the slot out. One who is must be on the same side as the slot:
    // both on the island or both off it.
    return guest && (guest->CurNavGroupId() == NavGroup::DecoIsland) == (slot.navGroupId == NavGroup::DecoIsland);
}

/// The seats of a group are taken in their order.
static bool isNextInItsGroup(const ActionSpot& slot) {
    auto group = slot.object().findAbove<SpotGroup>();
    if (!group) return true;
    // Of seats A, B and C, C is next only when A and B are each held or switched off. A slot that
    // isn't found in the list counts as next.
    for (const auto& seat : group->spots) {
        if (slot.object().isBelow(seat->object())) return true;
        if (seat->object().active() && !group->HolderOf(*seat)) return false;
    }
    return true;
}

// Adds only what isn't listed yet, so that counters survive. A slot that was turned down is judged
// again at each call and may get in later, while one that is in stays. An actor starts with its
// present error count, so that earlier errors aren't counted.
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

    if (actor.passErrCount != life.errors) _pathErrors++;
    life.errors = actor.passErrCount;
    const Vec3 place = actor.transform().position();
    const bool moves = distance(place, life.place) > 0.002f;
    life.place = place;
    // A single move or pause sets this back to zero, so a flaw takes more than 240 looks in a row
    // without either.
    life.still = moves || actor.IsPausing() ? 0 : life.still + glance;
    const Ref<BaseSpot> spot = actor.InteractedSpot();
    // Somebody at a gate still counts as under way; any other spot ends the trip.
    const bool isOnlyUnderWay = world.IsTransportingActor(actor) &&
                                (!actor.IsOnSpot() || !spot || spot->object().findAbove<GateSpotController>());
    life.underWay = isOnlyUnderWay ? life.underWay + glance : 0;
    if (life.still > longest)
        _flaws.insert(fmt::format("{} stands still, and does {} at {}", actor.object().name(),
                                  enumName(actor.CurUpperAction()), spot ? spot->object().path() : "no spot"));
    if (life.underWay > longestWay) _flaws.insert(actor.object().name() + " is only on its way");
}

void Onlooker::_Follow(Use& use) {
    const auto& world = InteractiveObjectManager::Instance();
    if (!use.slot || !use.slot->object().active() || !world.IsActivated(use.slot->navGroupId)) return;
    auto kept = use.slot->object().findAbove<VIPWanderingSpot>();
    auto guest = kept ? world.GetVIPActor(kept->targetVipID) : nullptr;
    if (guest && guest->IsPausing()) return; // on land that nobody looks at
    // Time counts only while it is the slot's turn, but a use counts whenever it is seen.
    if (isNextInItsGroup(*use.slot)) use.seconds += glance;
    use.wasUsed |= bool(use.slot->InteractedActor());
}

void Onlooker::watch(double minutes) {
    constexpr double chance = 1500; ///< seconds in which a slot is used
    const int glances = int(minutes * 60 / glance);
    auto isNeglected = [](const Use& use) { return use.slot && !use.wasUsed && use.seconds > chance; };
    int seen = 0;
    // Goes on for up to twice the time while some slot is neglected, to give it a last chance. In
    // a new Onlooker that takes more than 3000 looks at a slot, so 25 minutes or less can't find
    // one.
    for (; seen < glances || (seen < 2 * glances && std::ranges::any_of(_uses, isNeglected)); seen++) {
        if (seen % 20 == 0) _LookAround();
        engine::person::wait(glance);
        for (Life& life : _lives) _Follow(life);
        for (Use& use : _uses) _Follow(use);
    }
    size_t used = 0;
    for (const Use& use : _uses) {
        used += use.wasUsed;
        if (isNeglected(use))
            _flaws.insert(
                fmt::format("nobody does {} at {}", use.slot->commands[0].toText(), use.slot->object().path()));
    }
    // Reckoned over the time really watched: 5 errors in 3600 looks, which are half an hour, make
    // 10 an hour and so a flaw.
    const double errorsAnHour = _pathErrors * 3600 / (seen * glance);
    engine::log(engine::Level::Info, fmt::format("{} travelers used {} of {} slots, with {:.0f} path errors an hour",
                                                 _lives.size(), used, _uses.size(), errorsAnHour));
    if (errorsAnHour > 6) _flaws.insert(fmt::format("{:.0f} ways an hour lead nowhere", errorsAnHour));
    if (!_flaws.empty()) throw Error(fmt::format("{}", fmt::join(_flaws, "\n")));
}
