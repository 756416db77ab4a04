#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Panel.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"
#include "game/ui/params/CommonParams.h"

/// Asks or tells something, for any feature: E_UIType::CommonPopUpUI with UI::UIParamCommonData.
class CommonPopupUI : public UIBase {
public:
    FIELDS(CommonPopupUI, _titleIconImg, _titleTxt, _detailTxt, _buttonGroup, _confirmBtn, _confirmTxt, _moneyIconImg,
           _cancelBtn, _cancelTxt)
    OPERATIONS(CommonPopupUI, OnClickConfirm, OnClickCancel)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    void OnCloseEnd() override;
    void Hide(bool bPreKeepState) override;
    /// The only button is pressed by the back key too. Without buttons whoever has opened it closes it, unless there is
    /// something to cancel.
    bool BackKey() override;
    /// Nothing takes the place of one that must be answered. Another such one waits its turn; all else is dropped.
    bool PutOff(const UI::UIData& next) override;
    bool MustBeAnswered() const override;
    /// Whether it shows that request, or will.
    bool IsAsking(const UI::UIParam& request) const;

    void OnClickConfirm() { _Answer(_data.onConfirmAction); }
    void OnClickCancel() { _Answer(_data.onCancelAction); }

    bool isOnce = false; ///< a request with `isOnceOpen` is seen

private:
    void _Answer(Callback<void()> action);

    Ref<Image> _titleIconImg, _moneyIconImg;
    Ref<LocalFont> _titleTxt, _detailTxt, _confirmTxt, _cancelTxt;
    Ref<Object> _buttonGroup;
    Ref<Panel> _confirmBtn, _cancelBtn;
    UI::UIParamCommonData _data;
    std::vector<UI::UIData> _waiting; ///< the oldest first
};
