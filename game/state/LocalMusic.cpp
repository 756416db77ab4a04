/*
 * Keeps the player's tracks in step with the music table: missing ones are added, those without a
 * row are dropped.
 */
#include "game/data/CSVDataManager.h"
#include "game/data/tables/BGMData.h"
#include "game/state/LocalUserInfo.h"

// The reference points into the list; adding another track may invalidate it.
DataObject::LocalBgmData& LocalUserInfo::GetBgmData(int bgmId) {
    auto known = std::ranges::find(Bgm.bgmList, bgmId, &DataObject::LocalBgmData::id);
    return known != Bgm.bgmList.end() ? *known : Bgm.bgmList.emplace_back(bgmId);
}

void LocalUserInfo::OpenBGM(int bgmId) {
    DataObject::LocalBgmData& track = GetBgmData(bgmId);
    // A track that was open already is not saved again.
    if (std::exchange(track.open, true)) return;
    SaveBGMData();
}

void LocalUserInfo::BGMDataCheck() {
    auto& rows = CSVDataManager::Instance().BGMDataDic();
    for (auto& [id, row] : rows) {
        DataObject::LocalBgmData& track = GetBgmData(id);
        // Or-ed, so that a track opened earlier stays open when its row does not grant it.
        track.open |= row->own == 1;
        track.can_buy = row->buy_ruby > 0;
    }
    std::erase_if(Bgm.bgmList, [&](const DataObject::LocalBgmData& track) { return !rows.contains(track.id); });
    if (!rows.contains(Bgm.currentId)) Bgm.currentId = 1;
    SaveBGMData();
}
