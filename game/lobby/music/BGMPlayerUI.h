#pragma once

#include "engine/fields/Found.h"
#include "engine/motion/Motion.h"
#include "engine/ui/ListView.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/Engine.h"

namespace CSVData {
struct BGMData;
}

/// The other side of the top bar: tells what is playing, steps through the player's music and sells more of it.
class BGMPlayerUI : public Component {
public:
    FIELDS(BGMPlayerUI, title, playingSlider, currentTIme, duration, playListObj, playList, playListButtonOffObj,
           playListButtonOnObj)
    OPERATIONS(BGMPlayerUI, OnNext, OnPrev, OnClickBtnPlayList)

    void Init() { CloseBGMPlayer(); }
    void OpenBGMPlayer();
    void CloseBGMPlayer() { object().hide(); }
    void UpdateBGMInfo();

    void OnNext();
    void OnPrev();
    void OnPlay(int id);
    void OnClickBtnPlayList();

private:
    void onFrame() override;
    void _FillTrack(Object& row, int index);
    void _FitListToDisplay();
    void _ShowListButton(bool isOpen);

    Ref<Text> title, currentTIme, duration;
    Ref<Slider> playingSlider;
    Ref<ListView> playList;
    Ref<Object> playListObj, playListButtonOffObj, playListButtonOnObj;

    std::vector<Found<CSVData::BGMData>> _tracks; ///< owned or on sale
    float _duration = 0;                          ///< seconds
    Motion _listClosing;
};
