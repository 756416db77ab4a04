#include "game/ui/popups/CommonPopupUI.h"

#include "game/data/rules/Icons.h"
#include "game/framework/NumericalFormatter.h"
#include "game/framework/localization/Localization.h"

COMPONENT(CommonPopupUI)

void CommonPopupUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    _data = *param.as<UI::UIParamCommonData>();
    isOnce = _data.isOnceOpen;
    _titleIconImg->setSprite(_data.titleIconSprite);
    _titleTxt->setText(_data.titleStr);
    _detailTxt->setText(_data.descStr);

    using Buttons = CommonPopupButtonType;
    bool hasPrice = _data.commonPopupType == CommonPopupType::Money && _data.buttonType != Buttons::TwoButtonType2;
    _confirmBtn->setShown(_data.buttonType != Buttons::NoButton);
    _confirmTxt->setText(hasPrice ? Pebblestone::NumericalFormatter::Grouped(_data.confirmStr) : _data.confirmStr);
    _moneyIconImg->object().setShown(hasPrice);
    if (hasPrice) _moneyIconImg->setSprite(DefsFunc::GetMoneyIcon(_data.moneyType));

    _cancelBtn->setShown(_data.buttonType >= Buttons::TwoButtonType1);
    _cancelTxt->setText(_data.buttonType == Buttons::TwoButtonType2
                            ? _data.cancelStr
                            : Localization::Instance().GetLocalText("local_common_cancel"));
}

void CommonPopupUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    isOnce = false;
    _data.onConfirmAction = _data.onCancelAction = {};
}

void CommonPopupUI::Hide(bool bPreKeepState) {
    isOnce = false;
    UIBase::Hide(bPreKeepState);
}

bool CommonPopupUI::BackKey() {
    if (_data.buttonType == CommonPopupButtonType::OneButton)
        OnClickConfirm();
    else if (!_HasNoWayOut())
        OnClickCancel();
    return true;
}

bool CommonPopupUI::_HasNoWayOut() const {
    return _data.buttonType == CommonPopupButtonType::NoButton && !_data.onCancelAction;
}

/// Closed first, so that the answer may open the next popup or start the game over.
void CommonPopupUI::_Answer(Callback<void()> action) {
    Close();
    action();
}
