/*
 * Declares the viewfinder panel, whose buttons only post the state they want; the photo screen
 * then switches the panels, this one included.
 */
#pragma once

#include "game/framework/localization/LocalFont.h"

/// The viewfinder with the shutter.
class PictureUI_Normal : public Component {
public:
    FIELDS(PictureUI_Normal, missionRewardObj, missionRewardText)
    OPERATIONS(PictureUI_Normal, OnClickBtnPicture, OnClickBtnFilter, OnClickBtnClose)

    void Open();
    void Close() { object().hide(); }
    void OnClickBtnPicture();
    void OnClickBtnFilter();
    void OnClickBtnClose();

private:
    Ref<Object> missionRewardObj;
    Ref<LocalFont> missionRewardText;
};
