#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Sizing.h"
#include "engine/ui/Slider.h"
#include "game/ui/UIBase.h"

class GuideBox;
class LocalFont;

/// Shows the guide that UI::UIParamGuideData names, or those to the whole game one after another: to leaf through, or
/// for as long as an ad would take.
class GuidePopUpUI : public UIBase {
public:
    FIELDS(GuidePopUpUI, guideFrame, basicGuideBox, closeBtn, adProgressBox, optionListBox, tutorialProgressBarObj,
           tutorialProgressBar, tutorialRateTxt)
    OPERATIONS(GuidePopUpUI, OnClickNextGuide)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    bool BackKey() override { return _isAD || UIBase::BackKey(); }

    bool IsADGuidePopUpUI() const { return _isAD; }
    void OnClickNextGuide(bool isRight);

protected:
    void onEnable() override;

private:
    void _StartWaiting();
    void _SetGuide(int id);
    void _SetTutorialProgressInfo(int step, int maxStep);
    void _ShowNextGuide(bool moveRight);
    Routine _CheckAdTime();
    Routine _AllowCloseSoon();

    Ref<Sizing> guideFrame;
    Ref<GuideBox> basicGuideBox;
    Ref<Button> closeBtn;
    Ref<Slider> adProgressBox, tutorialProgressBar;
    Ref<Object> tutorialProgressBarObj;
    Ref<LocalFont> tutorialRateTxt;
    Ref<Object> optionListBox; ///< the arrows

    std::vector<int> _randomGuideIds; ///< the one that is shown comes first
    Routine _waiting;                 ///< until it may be closed
    bool _isAD = false;
    double _nextMoveTime = 0; ///< of the game; the arrows wait for it
    Callback<void()> _endCall;
};
