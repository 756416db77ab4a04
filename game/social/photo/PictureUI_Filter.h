/*
 * Declares the panel that owns the filter buttons, their shared slider and the subscription to the
 * two filter messages. Init must come before Open, as it gives each button its type and starts the
 * listening.
 */
#pragma once

#include "engine/ui/Slider.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/localization/LocalFont.h"
#include "game/social/photo/PictureFilterBase.h"

/// The row of filters, and the slider of the one that has a value.
class PictureUI_Filter : public Component {
public:
    FIELDS(PictureUI_Filter, controlObj, controlIcon, controlSlider, controlValueText, filterBase, pictureUI_Frame)
    OPERATIONS(PictureUI_Filter, OnClickBtnClose, OnValueChangedControl, OnClickBtnFilterResetByControlValue)

    void Init();
    void Open();
    void Close();
    void FilterReset();
    void OnClickBtnClose();
    void OnValueChangedControl();
    void OnClickBtnFilterResetByControlValue();

private:
    // Uses the type as an index, and at throws for one that has no button.
    PictureFilterBase& _Filter(FilterType type) const { return *filterBase.at(size_t(type)); }
    // The slider's position turned into a focal length.
    float _Value() const;
    void _OnReceivePictureFilterSelect(const Message::PictureFilterSelect& select);
    void _OnReceivePictureUpdateFilterValueControl(const Message::PictureUpdateFilterValueControl& control);

    Ref<Object> controlObj, pictureUI_Frame;
    Ref<Image> controlIcon;
    Ref<Slider> controlSlider;
    Ref<LocalFont> controlValueText;
    std::vector<Ref<PictureFilterBase>> filterBase; ///< in the order of FilterType
    // The filter tapped last, which receives the slider's changes; None until the first tap.
    FilterType _selectFilterType = FilterType::None;
    MessageListeners _messages;
};
