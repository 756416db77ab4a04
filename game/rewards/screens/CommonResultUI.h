#pragma once

#include "engine/motion/Motion.h"
#include "engine/motion/TweenGroup.h"
#include "engine/ui/ScrollView.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"
#include "game/ui/params/CommonParams.h"

class CommonResultUI_Base;

/// Welcomes a traveler, or shows what was opened, built or levelled: the camera goes there, and the rewards fly to
/// their counters when the player goes on. It is opened with UI::UIParamCommonResultData or, for a landmark,
/// UI::UIParamCommonResultLandmarkLevelUp; without, it shows the last once more.
class CommonResultUI : public UIBase {
public:
    FIELDS(CommonResultUI, _commonResultUI_Bases, _descriptionText, _descriptionScroll, _descArrowObj,
           _descTopShadowObj, _descBottomShadowObj, _bottomButtonGroup)
    OPERATIONS(CommonResultUI, OnClickBtnConfirm, OnClickBtnPicture, OnClickBtnScroll)

    void Init() override { _bottomTweens = TweenGroup(*_bottomButtonGroup, "Open"); }
    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    void OnCloseEnd() override;
    void Show() override;
    void Close() override;
    bool BackKey() override;

    void OnClickBtnConfirm(bool isBackKey);
    void OnClickBtnPicture();
    /// Hints at what of the description is out of sight.
    void OnClickBtnScroll();

private:
    CommonResultUI_Base& _ShowPanel(const UI::UIParam& param);
    void _ShowDescription();
    void _ShowTarget() const;
    void _ShowPowerUpAfter(float delay, const UI::UIParam& param);
    void _ShowButtonsAfter(float delay);
    void _ReturnToLobby() const;
    void _FlyRewards() const;

    std::vector<Ref<CommonResultUI_Base>> _commonResultUI_Bases; ///< by TargetViewTargetType
    Ref<LocalFont> _descriptionText;
    Ref<ScrollView> _descriptionScroll;
    Ref<Object> _descArrowObj, _descTopShadowObj, _descBottomShadowObj;
    Ref<Object> _bottomButtonGroup;
    TweenGroup _bottomTweens;
    UI::Given<UI::UIParamCommonBaseResultData> _commonResultData;
    Motion _powerUpSequence, _bottomSequence;
    Hold _backKey; ///< until the buttons are there
};
