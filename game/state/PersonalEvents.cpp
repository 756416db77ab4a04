/*
 * Keeps the player's puzzle events in a list keyed by event id, and a separate balance of points
 * towards free boxes. Event records are filled from JSON text and changed in place, without a save
 * being asked for here. The balance lives in one text of the User record: boxPoints() takes it
 * apart, save() puts it together and asks for the save, and the public point methods go through
 * these two.
 */
#include "game/state/PersonalEvents.h"

#include "engine/fields/Json.h"
#include "engine/fields/Text.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/records/Amount.h"

#include <fmt/format.h>

using DataObject::LocalEventEpicCount;
using DataObject::LocalPersonalEventData;

LocalPersonalEventData& PersonalEvents::AddLocalPersonalEventData(int serverIdx, int id, const std::string& jsonData) {
    LocalPersonalEventData& event = PersonalEvent.personalEventList.findOrAdd(&LocalPersonalEventData::id, id);
    event = fromJson<LocalPersonalEventData>(Json::parseOrNone(jsonData));
    // Set after the parse, since that assignment replaces the whole record, the id used for the
    // lookup included.
    event.serverIdx = serverIdx;
    event.id = id;
    // Takes out the first "-1" only, so that the list holds no entry for it; a list without one
    // stays as it is.
    auto none = std::ranges::find(event.puzzleInfoList, "-1");
    if (none != event.puzzleInfoList.end()) event.puzzleInfoList.erase(none);
    return event;
}

Found<LocalPersonalEventData> PersonalEvents::GetLocalPersonalEventData(int id) {
    return PersonalEvent.personalEventList.find(&LocalPersonalEventData::id, id);
}

void PersonalEvents::UpdateFixedEpicCount(LocalPersonalEventData& data, int boxDataId, int count) {
    data.fixedEpicCounts.findOrAdd(&LocalEventEpicCount::eventBoxDataId, boxDataId).epicCount = count;
}

bool PersonalEvents::IsAnyPlayedPersonalEventInfo() const {
    return std::ranges::any_of(PersonalEvent.personalEventList, [](auto& event) { return event.tryCount >= 1; });
}

// Points towards a free box

namespace {
struct BoxPoints {
    int points = 0;
    int boxes = 0; ///< earned
};
} // namespace

static BoxPoints boxPoints() {
    auto parts = split(LocalUserInfo::Instance()->User.openBoxPointInfo, '_');
    // Text without exactly two parts counts as no points and no boxes.
    if (parts.size() != 2) return {};
    return {DataObject::amountOf(parts[0]).toInt(), DataObject::amountOf(parts[1]).toInt()};
}
static void save(BoxPoints now) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    player.User.openBoxPointInfo = fmt::format("{}_{}", now.points, now.boxes);
    player.SaveLocalUserData();
}

void PersonalEvents::AddLocalPersonalOpenBoxPoint(int addPoint) {
    BoxPoints now = boxPoints();
    save({now.points + addPoint, now.boxes});
}
void PersonalEvents::UseLocalPersonalOpenBoxPoint() {
    BoxPoints now = boxPoints();
    int price = CSVDataManager::Instance().constantData().personal_event_max_openboxpoint;
    // Pays for one box per call and does nothing when points are short: at a price of 10, "23_1"
    // becomes "13_2".
    if (now.points >= price) save({now.points - price, now.boxes + 1});
}
int PersonalEvents::GetLocalPersonalOpenBoxPoint() const { return boxPoints().points; }
