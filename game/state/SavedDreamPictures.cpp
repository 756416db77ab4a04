/*
 * Runs two linked lists in one record: slots in which a search for a piece is timed, and pictures
 * with their missing and opened pieces. CheckDreamPicture fills both from the tables. A search
 * starts, may be shortened by an ad, and is over once the clock reaches endDreamingTime;
 * EndDreamPictureFind then frees the slot. Opening the piece is a separate call,
 * OpenDreamPicturePiece, as the slot does not know which piece was found.
 */
#include "game/state/SavedDreamPictures.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/DreamPictureConstantData.h"
#include "game/data/tables/DreamPictureData.h"
#include "game/data/tables/DreamPictureSlotData.h"
#include "game/framework/Lists.h"
#include "game/framework/time/GameTimer.h"
#include "game/state/LocalUserInfo.h"

#include <numeric>

using Picture = DataObject::LocalDreamPictureData;
using DreamSlot = DataObject::LocalDreamPictureSlotData;

void SavedDreamPictures::SaveDreamPictureData() { LocalUserInfo::Instance()->AddSaveList(DREAMPICTURE, false); }

static const CSVData::DreamPictureConstantData& constants() {
    return CSVDataManager::Instance().DreamPictureConstantData();
}

void SavedDreamPictures::CheckDreamPicture() {
    CSVDataManager& tables = CSVDataManager::Instance();
    for (const CSVData::DreamPictureSlotData* row : tables.DreamPictureSlotDatas())
        if (!GetLocalDreamPictureSlotData(row->slot_idx))
            DreamPicture.dreamPictureSlotList.push_back(
                {.slotIdx = row->slot_idx, .remainAdCount = constants().ad_oneday_limit});
    // Called for its side effect: asking for a picture creates its record if there is none.
    for (const CSVData::DreamPictureData* row : tables.DreamPictureDatas()) GetLocalDreamPictureData(row->id);
}

// Dreams

Found<DreamSlot> SavedDreamPictures::GetLocalDreamPictureSlotData(int slotIdx) {
    return DreamPicture.dreamPictureSlotList.find(&DreamSlot::slotIdx, slotIdx);
}

void SavedDreamPictures::StartDreamPictureFind(int slotIdx) {
    auto slot = GetLocalDreamPictureSlotData(slotIdx);
    if (!slot) return;
    slot->isFindingPicture = true;
    // Stores the moment of the end, not the time left: a start at 1000 with a search time of 600
    // gives 1600.
    slot->endDreamingTime = GameTimer::Instance().CurrentTime() + constants().need_find_dream_picture_time;
    SaveDreamPictureData();
}
void SavedDreamPictures::ReduceDreamPictureTime(int slotIdx) {
    auto slot = GetLocalDreamPictureSlotData(slotIdx);
    if (!slot) return;
    slot->isFindingPicture = true;
    // Moves the end itself forward, so 1600 less 300 is ready at 1300. The floor of 0 still counts
    // as finished, because the clock is past it.
    slot->endDreamingTime -= constants().reduce_find_time_by_ad;
    if (slot->GetEndDreamingTime() < 0) slot->endDreamingTime = 0;
    slot->remainAdCount--;
    SaveDreamPictureData();
}
void SavedDreamPictures::EndDreamPictureFind(int slotIdx) {
    auto slot = GetLocalDreamPictureSlotData(slotIdx);
    if (!slot) return;
    // The flag has to go down along with the time, or IsAnyDreamPictureCanGet would take the 0 for
    // a finished search.
    slot->isFindingPicture = false;
    slot->endDreamingTime = 0;
    SaveDreamPictureData();
}
void SavedDreamPictures::ResetDreamPictureSlotsAdCount() {
    for (DreamSlot& slot : DreamPicture.dreamPictureSlotList) slot.remainAdCount = constants().ad_oneday_limit;
    SaveDreamPictureData();
}
bool SavedDreamPictures::IsAnyDreamPictureCanGet() const {
    double now = GameTimer::Instance().CurrentTime();
    return std::ranges::any_of(DreamPicture.dreamPictureSlotList, [now](const DreamSlot& slot) {
        // A free slot also has an end time of 0, so the flag decides whether it counts.
        return slot.isFindingPicture && slot.GetEndDreamingTime() <= now;
    });
}

// Pictures

Picture& SavedDreamPictures::GetLocalDreamPictureData(int dataId) {
    // Never comes back empty-handed: an unknown id gets a new record with nothing opened. That
    // alone does not save it.
    if (auto known = DreamPicture.dreamPictureDataList.find(&Picture::id, dataId)) return *known;
    Picture& picture = DreamPicture.dreamPictureDataList.push_back({.id = dataId});
    picture.remainPieceList.resize(CSVData::DreamPictureData::pieces);
    // Pieces are numbered from 1, so pieceIdx in OpenDreamPicturePiece has to count the same way.
    std::iota(picture.remainPieceList.begin(), picture.remainPieceList.end(), 1);
    return picture;
}

std::map<int, int> SavedDreamPictures::CanGetDreamPictureDataIds() const {
    std::map<int, int> missing;
    // Records whose picture is gone from the table stay stored but are left out here, so nobody
    // searches for their pieces.
    for (const Picture& picture : DreamPicture.dreamPictureDataList)
        if (!picture.remainPieceList.empty() && CSVDataManager::Instance().GetDreamPictureData(picture.id))
            missing.emplace(picture.id, picture.remainPieceList.size());
    return missing;
}
bool SavedDreamPictures::CanFindDreamPicture() const {
    int pieces = 0;
    for (auto [id, missing] : CanGetDreamPictureDataIds()) pieces += missing;
    auto dreams = std::ranges::count(DreamPicture.dreamPictureSlotList, true, &DreamSlot::isFindingPicture);
    // Each running search lays claim to one piece: with 3 missing and 2 searches another may
    // start, with 3 searches none may.
    return pieces > dreams;
}

// This is the stored list. Take pieces out with OpenDreamPicturePiece, which also records them as
// opened and saves.
std::vector<int>& SavedDreamPictures::GetRemainDreamPicturePieceList(int dataId) {
    return GetLocalDreamPictureData(dataId).remainPieceList;
}
void SavedDreamPictures::OpenDreamPicturePiece(int dataId, int pieceIdx) {
    Picture& picture = GetLocalDreamPictureData(dataId);
    // A piece moves over only if it was still missing, so opening it twice or passing an unknown
    // number adds nothing.
    if (std::erase(picture.remainPieceList, pieceIdx) > 0) addOnce(picture.openedPieceList, pieceIdx);
    SaveDreamPictureData();
}
int SavedDreamPictures::GetOpenedDreadmPicturePieceCount() const {
    size_t opened = 0;
    for (const Picture& picture : DreamPicture.dreamPictureDataList) opened += picture.openedPieceList.size();
    return int(opened);
}
