/*
 * Holds the panels of the photo screen and the two values that steer it, the state now shown and
 * the way in. State messages and the back key both end in _PictureStateUpdate, so panels are
 * switched in one place.
 */
#pragma once

#include "game/framework/messages/PictureMessages.h"
#include "game/ui/UIBase.h"

enum class PicturePathInType : int;
class PictureUI_Filter;
class PictureUI_Frame;
class PictureUI_Normal;
class PictureUI_Save;

/// The photo mode: a camera's controls over the living world. Its buttons post the state that they want.
class PictureUI : public UIBase {
public:
    FIELDS(PictureUI, pictureUI_Normal, pictureUI_Filter, pictureUI_Save, pictureUI_Frame)

    void Init() override;
    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    // Returns true even when it ignores the key.
    bool BackKey() override;

private:
    void _OnReceivePictureStateUpdate(const Message::PictureStateUpdate& update) {
        _PictureStateUpdate(update.pictureStateType);
    }
    void _PictureStateUpdate(PictureStateType state);
    void _GoBackToEntry();

    Ref<PictureUI_Normal> pictureUI_Normal;
    Ref<PictureUI_Filter> pictureUI_Filter;
    Ref<PictureUI_Save> pictureUI_Save;
    Ref<PictureUI_Frame> pictureUI_Frame;
    // Read from the opening parameter, and Direct when none of that kind is given.
    PicturePathInType _picturePathInType{};
    PictureStateType _pictureStateType = PictureStateType::Normal;
};
