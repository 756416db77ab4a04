/*
 * Shows the playlist of the BGMController and steers it. Each change of track goes to the
 * controller first and then through UpdateBGMInfo, which reads back the name and length and
 * refreshes the rows; onFrame only moves the slider and the elapsed time. The rows index into
 * `_tracks`, which OpenBGMPlayer gathers anew.
 */
#include "game/lobby/music/BGMPlayerUI.h"

#include "engine/motion/Sequence.h"
#include "engine/motion/TweenGroup.h"
#include "game/data/tables/BGMData.h"
#include "game/framework/localization/TimeUnits.h"
#include "game/framework/sound/BGMController.h"
#include "game/framework/sound/SoundManager.h"
#include "game/lobby/music/BGMPlaySlot.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/widgets/layout/SafeAreaPositionController.h"

COMPONENT(BGMPlayerUI)

static BGMController& playlist() { return *SoundManager::Instance()->bgmController; }

static std::string _TranslateLength(float seconds) { return timeText(int64_t(seconds), TimeStyle::Minutes); }

void BGMPlayerUI::OpenBGMPlayer() {
    object().show();
    _tracks.clear();
    for (const BGMPlayInfo& track : playlist().BGMInfoList())
        if (track.isOpen() || LocalUserInfo::Instance()->GetBgmData(track.data->id).can_buy)
            _tracks.push_back(track.data);
    _listClosing.kill();
    playListObj->hide();
    _ShowListButton(false);
    UpdateBGMInfo();
}

void BGMPlayerUI::_FillTrack(Object& row, int index) {
    auto current = playlist().GetCurrentBGMPlayInfo();
    Found<CSVData::BGMData> track = _tracks[size_t(index)];
    // There may be no current track; then no row counts as playing.
    row.get<BGMPlaySlot>()->Show(track, current && current->data->id == track->id);
}

void BGMPlayerUI::UpdateBGMInfo() {
    title->setText(playlist().BGMName());
    // Kept for onFrame, which turns the share played into seconds with it.
    _duration = playlist().CurrentBGMDuration();
    duration->setText(_TranslateLength(_duration));
    currentTIme->setText(_TranslateLength(0));
    playList->refresh();
}

void BGMPlayerUI::onFrame() {
    float position = playlist().PlayingPosition();
    playingSlider->setValue(position);
    // The position is a share of the track: 0.25 of 200 seconds shows as 50 seconds.
    currentTIme->setText(_TranslateLength(position * _duration));
}

void BGMPlayerUI::OnNext() {
    playlist().OnNext();
    UpdateBGMInfo();
}

void BGMPlayerUI::OnPrev() {
    playlist().OnPrev();
    UpdateBGMInfo();
}

void BGMPlayerUI::OnPlay(int id) {
    playlist().OnPlay(id, true);
    UpdateBGMInfo();
}

/// The list reaches down as far as the display does.
void BGMPlayerUI::_FitListToDisplay() {
    constexpr float playerAndMargins = 322;
    float display = object().findAbove<SafeAreaPositionController>()->transform().size().y;
    // On a display 1922 high the list gets 1600.
    playListObj->transform().setHeight(display - playerAndMargins);
}

void BGMPlayerUI::OnClickBtnPlayList() {
    // The "on" button tells whether the list is open, since the list itself stays shown until its
    // closing tweens are done.
    bool opens = !playListButtonOnObj->shown();
    if (opens) _FitListToDisplay();
    _ShowListButton(opens);
    // Opening again during the closing must cancel the pending hide, or the list would vanish
    // while open.
    _listClosing.kill();
    playListObj->show();
    // The row count is fixed here, from the tracks gathered when the player was opened.
    if (opens) playList->show(int(_tracks.size()), {this, &BGMPlayerUI::_FillTrack});
    TweenGroup(*playListObj, opens ? "Close" : "Open").pause();
    TweenGroup motion(*playListObj, opens ? "Open" : "Close");
    motion.restart();
    if (!opens) _listClosing = sequence().wait(motion.length()).call(this, [this] { playListObj->hide(); });
}

void BGMPlayerUI::_ShowListButton(bool isOpen) {
    playListButtonOnObj->setShown(isOpen);
    playListButtonOffObj->setShown(!isOpen);
}
