/*
 * Plays the player's music and remembers the choice. StartBGM builds the list from the saved
 * tracks and starts the current one; _PlayBGM replaces the sound that plays and, if asked, saves
 * the track's id.
 */
#include "game/data/CSVDataManager.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/sound/BGMController.h"
#include "game/framework/sound/SoundManager.h"
#include "game/state/LocalUserInfo.h"

// The music plays what the player has, and remembers what was chosen.

bool BGMPlayInfo::isOpen() const { return LocalUserInfo::Instance()->GetBgmData(data->id).open; }

void BGMController::StartBGM() {
    LocalUserInfo& user = *LocalUserInfo::Instance();
    // Comes first, as it drops tracks without a row, and the loop below reads the row of each
    // track.
    user.BGMDataCheck();
    _BGMInfoList.clear();
    for (const DataObject::LocalBgmData& track : user.Bgm.bgmList) {
        auto row = CSVDataManager::Instance().GetBGMData(track.id);
        _BGMInfoList.push_back({row, ResourceManager::LoadAsset<Template>(row->assets_bundle, row->prefab)});
    }
    _PlayBGM(_IndexOf(user.Bgm.currentId), true);
}

void BGMController::_PlayBGM(int index, bool save) {
    // A negative index changes nothing: the old sound plays on and the saved choice stays.
    if (index < 0) return;
    if (auto sample = _TargetSample()) sample->Despawn();
    _currnetIndex = index;
    const BGMPlayInfo& track = _BGMInfoList[size_t(index)];
    if (save) {
        LocalUserInfo::Instance()->Bgm.currentId = track.data->id;
        LocalUserInfo::Instance()->SaveBGMData();
    }
    _event = SoundManager::Instance()->PlayEvent(track.eventPrefab);
}
