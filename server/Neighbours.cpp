/*
 * Turns the planned neighbours into what players see: rows in the tags table, and an island in the
 * form of a saved game. A neighbour's player number is firstNeighbour plus its id in the plan;
 * settleNeighbours adds that offset, neighboursIsland takes it off again, and isNeighbour tests
 * for it. The island is not stored but built from the plan and the clock at each request.
 */
#include "server/Neighbours.h"

#include "game/net/records/Social_UserTag.h"
#include "server/Plans.h"

#include <algorithm>
#include <sstream>

namespace server {

using namespace engine;
using WAS::Object::firstNeighbour;

bool isNeighbour(int64_t player) { return player >= firstNeighbour; }

void settleNeighbours(const Call& call) {
    constexpr int english = 10;
    // A tag that is there already is left alone, so this can run again, but later changes to a
    // neighbour's plan do not reach its row.
    for (const PlannedNeighbour& neighbour : call.plans.neighbours)
        call.run("INSERT OR IGNORE INTO tags (tag_idx, user_idx, login_date, tag, name, img_id, local, ver, season) "
                 "VALUES (?1, ?1, ?, ?, ?, ?, ?, '1.0.0', ?)",
                 {firstNeighbour + neighbour.id, dateText(call.now), neighbour.tag, neighbour.name, neighbour.img_id,
                  english, weekOf(call.now)});
}

template <class Make> static Json listOf(const std::string& ids, Make make) {
    Json list = Json::list();
    std::istringstream written(ids);
    // Stops at the first thing that is not a number; an empty text gives an empty list.
    for (int id; written >> id;) list.add(make(id));
    return list;
}

static Json decorationsOf(const PlannedNeighbour& neighbour) {
    constexpr double ground = 9.68;
    Json list = Json::list();
    std::istringstream written(neighbour.decorations);
    int id;
    // Each decoration is four numbers, and ignore skips the one character that separates it from
    // the next. The size of the list before adding serves as idx, which so counts from 0.
    for (double x, z, rotation; written >> id >> x >> z >> rotation; written.ignore(1))
        list.add(object({{"idx", int(list.size())},
                         {"id", id},
                         {"isBuild", true},
                         {"pos", object({{"x", x}, {"y", ground}, {"z", z}})},
                         {"rot", rotation}}));
    return object({{"level", neighbour.level}, {"theme", neighbour.theme}, {"listObject", list}});
}

/// Their plant is always thirsty, and each day is a new round.
static Json plantOf(const Call& call) {
    constexpr int happyPlant = 3, growing = 1;
    Json plants = Json::list();
    plants.add(object({{"objectId", happyPlant},
                       {"currentState", growing},
                       {"startTime", call.now + call.plans.constants.social_healing_product_cooltime}}));
    return object({{"rewardRound", dayOf(call.now)}, {"objectList", plants}});
}

Json neighboursIsland(const Call& call, int64_t player) {
    auto neighbour = std::ranges::find(call.plans.neighbours, player - firstNeighbour, &PlannedNeighbour::id);
    // A number that belongs to no planned neighbour gets an empty answer, not an error.
    if (neighbour == call.plans.neighbours.end()) return {};
    Json areas = Json::list();
    for (int id = 1; id <= neighbour->areas; id++) areas.add(object({{"isOpen", true}, {"id", id}, {"level", 100}}));
    Json landmarks = listOf(neighbour->landmarks, [](int id) { return object({{"id", id}, {"link", id}, {"lv", 1}}); });
    // Guests count as travelers too. The space keeps the last guest apart from the first traveler:
    // 3 and 5 would otherwise be read as 35.
    Json travelers = listOf(neighbour->guests + " " + neighbour->travelers, [](int id) {
        return object({{"id", id}});
    });
    Json guests = listOf(neighbour->guests, [](int id) { return object({{"travelerId", id}}); });
    Json save = object({{"BaseCamp", object({{"envLevel", neighbour->camp}})},
                        {"Travel", object({{"TravelAreaList", areas}})},
                        {"Landmark", object({{"LandmarkInventory", landmarks}})},
                        {"Traveler", object({{"Travelers", travelers}})},
                        {"HealingPoint", plantOf(call)}});
    Json island = object(
        {{"DecoObjectInventory", decorationsOf(*neighbour)}, {"DecoInviteTraveler", object({{"Travelers", guests}})}});
    return object({{"user", object({{"udata", save}})}, {"deco", object({{"deco_data", island}})}});
}

} // namespace server
