/*
 * Shows one request at a time and queues those that must not be lost. OnOpenStart() copies the
 * request and dresses the buttons for it, and either button ends in _Answer(). While a request
 * that must be answered is open, PutOff() keeps others of that sort in `_waiting`, and
 * OnCloseEnd() shows the oldest of them.
 */
#include "game/ui/popups/CommonPopupUI.h"

#include "game/data/rules/Icons.h"
#include "game/ui/UIManager.h"

#include <algorithm>

COMPONENT(CommonPopupUI)

static bool hasNoWayOut(const UI::UIParamCommonData& request) {
    return request.buttonType == CommonPopupButtonType::NoButton && !request.onCancelAction;
}

static bool mustBeAnswered(const UI::UIParamCommonData& request) {
    return request.isOnceOpen || request.isBlocking || hasNoWayOut(request);
}

void CommonPopupUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    auto request = param.as<UI::UIParamCommonData>();
    if (!request) return Close();
    _data = *request;
    isOnce = _data.isOnceOpen;
    _titleIconImg->setSprite(_data.titleIconSprite);
    _titleTxt->showPhrase(_data.titleStr);
    _detailTxt->object().setShown(!_data.descStr.empty());
    _detailTxt->showPhrase(_data.descStr);

    using Buttons = CommonPopupButtonType;
    // TwoButtonType2 shows no price even when the request is about money.
    bool hasPrice = _data.commonPopupType == CommonPopupType::Money && _data.buttonType != Buttons::TwoButtonType2;
    _buttonGroup->setShown(_data.buttonType != Buttons::NoButton);
    // Used when the request brings no confirm text: a lone button gets the general phrase, the
    // others repeat the title.
    const Phrase deed = _data.buttonType == Buttons::OneButton ? "local_common_confirm" : _data.titleStr;
    _confirmTxt->showPhrase(_data.confirmStr.empty() ? deed : _data.confirmStr);
    _moneyIconImg->object().setShown(hasPrice);
    if (hasPrice) _moneyIconImg->setSprite(DefsFunc::GetMoneyIcon(_data.moneyType));

    const bool takesRubies = hasPrice && _data.moneyType == DefsValue::E_MoneyType::Ruby;
    // Loss goes before rubies: a request that is both gets "button-loss".
    const std::string look = _data.isLoss ? "button-loss" : takesRubies ? "button-ruby" : "button";
    _confirmBtn->setStyle(look);
    _confirmTxt->font()->setStyle("big-" + look);

    const std::string otherLook = _data.isLoss ? "button" : "button-quiet"; // whoever taps what is bright loses nothing
    _cancelBtn->setStyle(otherLook);
    _cancelTxt->font()->setStyle("big-" + otherLook);
    // Depends on the order of the enum: all types from TwoButtonType1 on have a cancel button, so
    // a new type must be placed accordingly.
    _cancelBtn->object().setShown(_data.buttonType >= Buttons::TwoButtonType1);
    _cancelTxt->showPhrase(_data.cancelStr);
}

bool CommonPopupUI::MustBeAnswered() const { return IsOpen() && mustBeAnswered(_data); }

bool CommonPopupUI::PutOff(const UI::UIData& next) {
    if (!mustBeAnswered(_data)) return false;
    auto request = next.uiDataParamObject.as<UI::UIParamCommonData>();
    auto saysTheSame = [&](const UI::UIData& other) {
        auto earlier = other.uiDataParamObject.as<UI::UIParamCommonData>();
        return earlier->titleStr == request->titleStr && earlier->descStr == request->descStr;
    };
    // A request with the same title and text as the open one or a waiting one is not queued again.
    // `request` is tested first because the comparison reads through it, and whatever is in
    // `_waiting` has passed the same test.
    if (request && mustBeAnswered(*request) && !saysTheSame(BaseData()) && std::ranges::none_of(_waiting, saysTheSame))
        _waiting.push_back(next);
    return true;
}

bool CommonPopupUI::IsAsking(const UI::UIParam& request) const {
    auto carriesIt = [&](const UI::UIData& data) { return data.uiDataParamObject == request; };
    bool isShown = IsOpen() && carriesIt(BaseData());
    return isShown || std::ranges::any_of(_waiting, carriesIt);
}

/// Forgets first: whoever hears of the close may ask something else.
void CommonPopupUI::OnCloseStart(bool bForceHide) {
    isOnce = false;
    _data.onConfirmAction = _data.onCancelAction = {};
    UIBase::OnCloseStart(bForceHide);
}

void CommonPopupUI::OnCloseEnd() {
    UIBase::OnCloseEnd();
    // The popup may have been opened again during the close. The queue then waits for the next
    // close.
    if (_waiting.empty() || IsOpen()) return;
    UI::UIData next = std::move(_waiting.front());
    // Off the list before Show(), so that nothing this sets off finds it still waiting.
    _waiting.erase(_waiting.begin());
    UIManager::Instance().Show(std::move(next));
}

void CommonPopupUI::Hide(bool bPreKeepState) {
    isOnce = false;
    UIBase::Hide(bPreKeepState);
}

bool CommonPopupUI::BackKey() {
    if (_data.buttonType == CommonPopupButtonType::OneButton)
        OnClickConfirm();
    else if (!hasNoWayOut(_data))
        OnClickCancel();
    return true;
}

/// Closed first, so that the answer may open the next popup or start the game over.
void CommonPopupUI::_Answer(Callback<void()> action) {
    // `action` is a copy, which matters because OnCloseStart() empties the fields in `_data`.
    Close();
    action();
}
