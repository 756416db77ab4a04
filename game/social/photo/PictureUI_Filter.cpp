/*
 * Mediates between the filter buttons and the one slider they share. A tapped button asks by
 * message; the panel settles whether the slider is shown, and completes the message unless the tap
 * only brings the slider back. Values run both ways: a moved slider goes to the filter tapped
 * last, and a filter that posts a focal length moves slider, icon and label.
 */
#include "game/social/photo/PictureUI_Filter.h"

#include "game/camera/TargetViewCamera.h"
#include "game/framework/MessageSender.h"

#include <cmath>

COMPONENT(PictureUI_Filter)

void PictureUI_Filter::Init() {
    for (size_t type = 0; type < filterBase.size(); type++) filterBase[type]->Init(FilterType(type));
    _messages.Listen(this, &PictureUI_Filter::_OnReceivePictureFilterSelect);
    _messages.Listen(this, &PictureUI_Filter::_OnReceivePictureUpdateFilterValueControl);
}

void PictureUI_Filter::Open() {
    object().show();
    for (auto& filter : filterBase) filter->Open();
}

void PictureUI_Filter::Close() {
    pictureUI_Frame->hide();
    controlObj->hide();
    object().hide();
}

void PictureUI_Filter::FilterReset() {
    for (auto& filter : filterBase) filter->OnClickBtnFilterReset();
}

void PictureUI_Filter::OnClickBtnClose() { MessageSender::Instance().UpdatePictureState(PictureStateType::Normal); }

float PictureUI_Filter::_Value() const { return controlSlider->value() * TargetViewCamera::MaxBokehFocalLength; }

void PictureUI_Filter::_OnReceivePictureFilterSelect(const Message::PictureFilterSelect& select) {
    const PictureFilterBase& filter = _Filter(select.filterType);
    // Settled before setShown below changes the answer. A filter that is on with its slider hidden
    // gets the slider back and stays on. Tapped again with the slider shown, it asks for isActive
    // false, so the slider goes and the filter is switched off.
    bool onlyWantsSlider = filter.fillUse && filter.IsOn() && !controlObj->shown();
    _selectFilterType = select.filterType;
    controlObj->setShown(onlyWantsSlider || (filter.fillUse && select.isActive));
    if (controlObj->shown()) MessageSender::Instance().UpdatePictureFilterValueControl(select.filterType, _Value());
    // Hides the chooser only; the chosen frame stays.
    if (select.filterType != FilterType::Frame) pictureUI_Frame->hide();
    if (!onlyWantsSlider) select.completeAction();
}

void PictureUI_Filter::_OnReceivePictureUpdateFilterValueControl(
    const Message::PictureUpdateFilterValueControl& control) {
    controlIcon->setSprite(_Filter(control.filterType).filterIcon->sprite());
    // The slider holds a share of the maximum: were that 250, a length of 62.5 would set it to
    // 0.25 and the label to 63.
    controlSlider->setValue(control.value / TargetViewCamera::MaxBokehFocalLength);
    controlValueText->showPlain("{0}", int(std::lround(control.value)));
}

void PictureUI_Filter::OnValueChangedControl() {
    if (_selectFilterType == FilterType::None) return;
    controlValueText->showPlain("{0}", int(std::lround(_Value())));
    _Filter(_selectFilterType).OnFillValueChanged(controlSlider->value());
}

void PictureUI_Filter::OnClickBtnFilterResetByControlValue() {
    if (_selectFilterType != FilterType::None) _Filter(_selectFilterType).OnClickBtnFilterResetByControlValue();
}
