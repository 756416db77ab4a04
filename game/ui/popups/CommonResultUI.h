#pragma once

#include "engine/motion/Motion.h"
#include "engine/ui/Image.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"
#include "game/ui/params/CommonParams.h"
#include "game/ui/widgets/HashTagController.h"

/// Welcomes a traveler, or shows what was opened or built: the camera goes there, and the rewards fly to their counters
/// when the player goes on. E_UIType::CommonResultUI with UI::UIParamCommonResultData; without, it shows the last once
/// more.
class CommonResultUI : public UIBase {
public:
    FIELDS(CommonResultUI, _icon, _nameText, _descriptionText, tagUIController, _bottomButtonGroup)
    OPERATIONS(CommonResultUI, OnClickBtnConfirm, OnClickBtnPicture)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    void OnCloseEnd() override;
    void Show() override;
    void Close() override;
    bool BackKey() override;

    void OnClickBtnConfirm();
    void OnClickBtnPicture();

private:
    void _ShowTarget() const;
    void _ShowPowerUp() const;
    void _ShowBottomButtons();
    void _ReturnToLobby() const;

    Ref<Image> _icon;
    Ref<LocalFont> _nameText;
    Ref<Text> _descriptionText;
    Ref<HashTagController> tagUIController;
    Ref<Object> _bottomButtonGroup;
    UI::Given<UI::UIParamCommonResultData> _commonResultData;
    Motion _bottomSequence;
};
