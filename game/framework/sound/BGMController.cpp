/*
 * Turns playlist steps, the player's picks and tunes lent to screens into one playing track. They
 * all end in _PlayBGM, which ends the running player, moves _currnetIndex and starts the track's
 * shared event. StartBGM has to come first, since until then the playlist is empty and the other
 * calls find nothing to play. _lent decides what should sound, _interrupted where an earlier track
 * goes on.
 */
#include "game/framework/sound/BGMController.h"

#include "game/data/CSVDataManager.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/sound/SoundManager.h"
#include "game/framework/sound/VolumeController.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(BGMController)

void BGMController::OnNext() { _PlayBGM(_Step(1), true); }

// The limit is a tenth of the track: up to 20 s into one of 200 s this steps back, later it starts
// the same one over.
void BGMController::OnPrev() { _PlayBGM(PlayingPosition() <= 0.1f ? _Step(-1) : _currnetIndex, true); }

void BGMController::OnPlay(int id, bool save) {
    const int index = _IndexOf(id);
    if (index < 0) return;
    auto known = std::ranges::find(_interrupted, index, &Interrupted::index);
    float from = 0;
    if (known != _interrupted.end()) {
        from = known->seconds;
        // Going back also drops what was noted later. If A gave way to B at 30 s, and B to C at 5
        // s, returning to A resumes at 30 and forgets B.
        _interrupted.erase(known, _interrupted.end());
    } else if (auto sample = _TargetSample(); sample && !save) {
        _interrupted.push_back({_currnetIndex, sample->audioSource->time()});
    }
    _PlayBGM(index, save, from);
}

Hold BGMController::Lend(int id) {
    if (_IndexOf(id) < 0) return {};
    Hold hold = _lent.emplace_back(id).holders.take({this, &BGMController::_PlayWanted});
    _PlayWanted();
    return hold;
}

void BGMController::_PlayWanted() {
    // Screens may let go in any order: with 7 and then 9 lent, giving back 7 leaves 9 playing.
    std::erase_if(_lent, [](const Lent& lent) { return !lent.holders.any(); });
    SoundManager::Instance()->volumeController->FollowView(_lent.empty());
    auto player = LocalUserInfo::Instance();
    auto current = GetCurrentBGMPlayInfo();
    if (!player || !current) return;
    const int wanted = _lent.empty() ? player->Bgm.currentId : _lent.back().id;
    if (wanted != current->data->id) OnPlay(wanted, false);
}

int BGMController::_IndexOf(int id) const {
    auto track = std::ranges::find(_BGMInfoList, id, [](const BGMPlayInfo& info) { return info.data->id; });
    return track == _BGMInfoList.end() ? -1 : int(track - _BGMInfoList.begin());
}

int BGMController::_Step(int direction) const {
    int count = int(_BGMInfoList.size());
    for (int i = 1; i <= count; i++) {
        // Twice the count keeps the sum from going negative: from 0 in a list of 5, a step back
        // gives (0 - 1 + 10) % 5 = 4. The last round lands on the current track, so a lone open
        // one repeats.
        int index = (_currnetIndex + i * direction + 2 * count) % count;
        if (_BGMInfoList[size_t(index)].isOpen()) return index;
    }
    return -1;
}

Ref<Pebblestone::Sound::AudioSample> BGMController::_TargetSample() const {
    if (!_event || !_event->audioInstance) return nullptr;
    return SoundManager::Instance()->GetTargetSample(*_event->audioInstance->layers.at(0));
}

std::optional<BGMPlayInfo> BGMController::GetCurrentBGMPlayInfo() const {
    if (_currnetIndex < 0 || _currnetIndex >= int(_BGMInfoList.size())) return std::nullopt;
    return _BGMInfoList[size_t(_currnetIndex)];
}

std::string BGMController::BGMName() const {
    auto current = GetCurrentBGMPlayInfo();
    return current ? current->data->name : "";
}

float BGMController::CurrentBGMDuration() const {
    return _event && _event->audioInstance ? lengthOf(_event->audioInstance->layers.at(0)->clip) : 0;
}

float BGMController::PlayingPosition() const {
    auto sample = _TargetSample();
    return sample ? clamp01(sample->audioSource->time() / CurrentBGMDuration()) : 0;
}

void BGMController::StartBGM() {
    LocalUserInfo& user = *LocalUserInfo::Instance();
    user.BGMDataCheck();
    _BGMInfoList.clear();
    // These hold indexes into the old list, which may mean other tracks in the new one.
    _interrupted.clear();
    for (const DataObject::LocalBgmData& track : user.Bgm.bgmList) {
        auto row = CSVDataManager::Instance().GetBGMData(track.id);
        _BGMInfoList.push_back({row, ResourceManager::LoadAsset<Template>(row->assets_bundle, row->prefab)});
    }
    _PlayBGM(_IndexOf(user.Bgm.currentId), true);
}

void BGMController::_PlayBGM(int index, bool save, float from) {
    if (index < 0) return;
    // Has to come before _event changes, as _TargetSample finds the player through it.
    if (auto sample = _TargetSample()) sample->Despawn();
    _currnetIndex = index;
    const BGMPlayInfo& track = _BGMInfoList[size_t(index)];
    if (save) {
        LocalUserInfo::Instance()->Bgm.currentId = track.data->id;
        LocalUserInfo::Instance()->SaveBGMData();
    }
    _event = SoundManager::Instance()->LoadEvent(track.eventPrefab);
    // The event is kept between plays, so 0 is written too, or the offset of an earlier resume
    // would be used again.
    _event->audioInstance->layers.at(0)->startOffset = from;
    _event->Play({});
}
