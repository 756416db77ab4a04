/*
 * Keeps a record for each music track, and brings these records in line with the track table:
 * missing ones are added, and those that the table no longer has are dropped.
 */
#include "game/state/SavedMusic.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/BGMData.h"
#include "game/state/LocalUserInfo.h"

using DataObject::LocalBgmData;

void SavedMusic::SaveBGMData() { LocalUserInfo::Instance()->AddSaveList(BGM, false); }

LocalBgmData& SavedMusic::GetBgmData(int bgmId) { return Bgm.bgmList.findOrAdd(&LocalBgmData::id, bgmId); }

void SavedMusic::OpenBGM(int bgmId) {
    // The exchange gives the old value, so a track that was open already causes no save.
    if (!std::exchange(GetBgmData(bgmId).open, true)) SaveBGMData();
}

void SavedMusic::BGMDataCheck() {
    auto& rows = CSVDataManager::Instance().BGMDataDic();
    for (auto& [id, row] : rows) {
        LocalBgmData& track = GetBgmData(id);
        // This can only open a track: one that the player has opened stays so when its row is not
        // marked as owned.
        track.open |= row->own == 1;
        track.can_buy = row->buy_ruby > 0;
    }
    Bgm.bgmList.removeIf([&](const LocalBgmData& track) { return !rows.contains(track.id); });
    if (!rows.contains(Bgm.currentId)) Bgm.currentId = 1;
    SaveBGMData();
}
