/*
 * Times the trips to places and keeps each traveler's fatigue, in two records that are saved
 * separately. StartExploration touches both: it sets the times of the place and marks the
 * travelers with its id. EndExploration undoes the marks but leaves the fatigue. Starting and
 * ending use place and event together, while the questions in between use the place alone.
 */
#include "game/state/SavedExplorations.h"

#include "game/framework/time/GameTimer.h"
#include "game/state/LocalUserInfo.h"

#include <limits>

using DataObject::LocalExplorationData;
using DataObject::LocalTravelerExplorationData;

// Larger than any clock time, so a place that has ended is not reported as over again.
static constexpr double never = std::numeric_limits<double>::max();

void SavedExplorations::SaveExplorationData() { LocalUserInfo::Instance()->AddSaveList(EXPLORATION, false); }

void SavedExplorations::StartExploration(const Travelers& localDatas, int placeID, int fatigue, double addTime,
                                         int eventID) {
    // A place has a separate record for each event, so clearCnt counts per event.
    LocalExplorationData& place = ExplorationDatas.ExplorationDatas.findOrAdd(
        &LocalExplorationData::placeId, placeID, &LocalExplorationData::currEventIdx, eventID);
    place.isExploration = true;
    place.startTime = GameTimer::Instance().CurrentTime();
    place.endTime = place.startTime + addTime;
    // The place id becomes the traveler's explorationID, which is how
    // GetLocalTravelerExplorationDatas finds the group later.
    for (auto& traveler : localDatas) AddFatigueTraveler(traveler->id, placeID, fatigue);
    SaveExplorationData();
}

// Collect the travelers before this call: once their explorationID is 0, a search by place no
// longer finds them.
void SavedExplorations::EndExploration(const Explorers& localDatas, int placeID, int eventID) {
    auto place = ExplorationDatas.ExplorationDatas.find(&LocalExplorationData::placeId, placeID,
                                                        &LocalExplorationData::currEventIdx, eventID);
    if (place) {
        place->isExploration = false;
        place->clearCnt++;
        place->startTime = place->endTime = never;
    }
    // Runs even if the place has no record, so that travelers are freed in any case.
    for (auto& traveler : localDatas) traveler->explorationID = 0;
    SaveExplorationData();
    SaveTravelerExplorationData();
}

bool SavedExplorations::IsExploration(int placeID) const {
    auto place = ExplorationDatas.ExplorationDatas.find(&LocalExplorationData::placeId, placeID);
    return place && place->isExploration;
}
double SavedExplorations::GetExplorationEndTime(int placeID) const {
    auto place = ExplorationDatas.ExplorationDatas.find(&LocalExplorationData::placeId, placeID);
    // After a trip has ended this is the huge value of never, not 0, so check IsExploration before
    // working out the time left.
    return place ? place->endTime : 0;
}
bool SavedExplorations::ExplorationTimeOver(int placeID) const {
    auto place = ExplorationDatas.ExplorationDatas.find(&LocalExplorationData::placeId, placeID);
    // Does not look at isExploration; it relies on EndExploration having moved the end time out of
    // reach.
    return place && place->endTime <= GameTimer::Instance().CurrentTime();
}
void SavedExplorations::AddRemainTime(int placeID, int addTime) {
    auto place = ExplorationDatas.ExplorationDatas.find(&LocalExplorationData::placeId, placeID);
    if (!place) return;
    // A negative addTime brings the end nearer. A place that has ended stays at never, as so small
    // a change is lost in a double of that size.
    place->endTime += addTime;
    SaveExplorationData();
}

void SavedExplorations::SetAdsCoolTime(double coolTime) {
    ExplorationDatas.adCoolTime = coolTime;
    SaveExplorationData();
}

// Tired travelers

void SavedExplorations::SaveTravelerExplorationData() { LocalUserInfo::Instance()->AddSaveList(TRAVELERDATA, false); }

void SavedExplorations::AddFatigueTraveler(int travelerID, int explorationID, int fatigueID) {
    auto& traveler = TravelerDatas.TravelerDatas.findOrAdd(&LocalTravelerExplorationData::travelerID, travelerID);
    traveler.explorationID = explorationID;
    // Despite its name, fatigueID is an amount: 20 and a further 10 make 30.
    traveler.travelerFatigue += fatigueID;
    // Only the first fatigue sets the time; later trips keep it, until SetFatigueTraveler stores
    // another. Storing 0 there lets the next trip set it afresh.
    if (traveler.lastFatigueTime == 0) traveler.lastFatigueTime = GameTimer::Instance().CurrentTime();
    SaveTravelerExplorationData();
}
void SavedExplorations::SetFatigueTraveler(int travelerID, int fatigue, double currTime) {
    auto& traveler = TravelerDatas.TravelerDatas.findOrAdd(&LocalTravelerExplorationData::travelerID, travelerID);
    // Replaces the fatigue, where AddFatigueTraveler adds to it.
    traveler.travelerFatigue = fatigue;
    traveler.lastFatigueTime = currTime;
    SaveTravelerExplorationData();
}

SavedExplorations::Explorers SavedExplorations::GetLocalTravelerExplorationDatas(int explorationID) {
    Explorers found;
    // The results point at the stored records, so EndExploration can change them directly. Asking
    // for 0 gives the travelers who are on no trip.
    for (LocalTravelerExplorationData& traveler : TravelerDatas.TravelerDatas)
        if (traveler.explorationID == explorationID) found.emplace_back(&traveler);
    return found;
}
Found<LocalTravelerExplorationData> SavedExplorations::GettLocalTravelerExplorationData(int travelerID) {
    return TravelerDatas.TravelerDatas.find(&LocalTravelerExplorationData::travelerID, travelerID);
}
