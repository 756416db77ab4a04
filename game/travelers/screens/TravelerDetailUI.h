/*
 * Declares the window for a single traveler, which is filled in two parts so that the letters can
 * be refreshed without the rest.
 */
#pragma once

#include "engine/ui/Image.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

class HashTagController;
namespace Pebblestone::Actor {
class BaseActor;
}

/// Who a traveler is, what it likes, and the letters that it has written.
class TravelerDetailUI : public UIBase {
public:
    FIELDS(TravelerDetailUI, nameText, travelerIcon, happinessLevelIcon, descriptionText, vipObj, vipSkillText,
           tagUIController, materialItemIcon, lettersObj, letterButton, openLetterNumTxt, lockDescText)
    OPERATIONS(TravelerDetailUI, OnClickBtnTravelerList)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnClickBtnTravelerList();

private:
    void InfoInit();
    void _LetterInit();
    // level is the letter's number, from 1, and also the happiness level it needs.
    void _OnClickLetter(int level);

    Ref<LocalFont> nameText, descriptionText, vipSkillText, openLetterNumTxt, lockDescText;
    Ref<Image> travelerIcon, happinessLevelIcon;
    Ref<Object> vipObj, lettersObj;
    Ref<Object> materialItemIcon, letterButton; ///< the first of each
    Ref<HashTagController> tagUIController;
    // Set on opening, before anything is filled; InfoInit and the letter methods need it to be
    // there.
    Ref<Pebblestone::Actor::BaseActor> _baseActor;
};
