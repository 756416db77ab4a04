#pragma once

#include "game/ui/UIBase.h"

/// Asks whether the player likes the game: then for a word in the store, else for a mail.
class ReviewPopupUI : public UIBase {
public:
    FIELDS(ReviewPopupUI, _objNormal, _objReveiw, _objSuggestion)
    OPERATIONS(ReviewPopupUI, OnClickOpenReveiw, OnClikcOpenSuggestion, OnClickRevew, OnClickSuggestion)

    void OnOpenStart(const UI::UIParam& param) override;

    void OnClickOpenReveiw() { _ShowPage(_objReveiw); }
    void OnClikcOpenSuggestion() { _ShowPage(_objSuggestion); }
    void OnClickRevew();
    void OnClickSuggestion();

private:
    void _ShowPage(Ref<Object> page);

    Ref<Object> _objNormal, _objReveiw, _objSuggestion;
};
