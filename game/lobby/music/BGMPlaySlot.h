/*
 * Declares a row that shows one of three buttons: buy for a track not owned, otherwise stop or
 * play, depending on whether it is the current one.
 */
#pragma once

#include "engine/fields/Found.h"
#include "engine/ui/Image.h"
#include "game/Engine.h"

class LocalFont;
class PayButton;
namespace CSVData {
struct BGMData;
}

/// A track of the play list: to be played, or to be bought.
class BGMPlaySlot : public Component {
public:
    FIELDS(BGMPlaySlot, icon, titleText, playObj, stopObj, buyRubyObj, needRubyTxt)
    OPERATIONS(BGMPlaySlot, OnClickBtnPlay, OnClickBtnBuyRuby)

    void Show(Found<CSVData::BGMData> bgmData, bool isPlaying);

    void OnClickBtnPlay();
    void OnClickBtnBuyRuby();

private:
    bool _IsOwned() const;

    Ref<Image> icon;
    Ref<LocalFont> titleText, needRubyTxt;
    Ref<Object> playObj, stopObj;
    Ref<PayButton> buyRubyObj;

    // Set by Show, which must run before either click handler.
    Found<CSVData::BGMData> _bgmData;
};
