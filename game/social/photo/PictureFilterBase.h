#pragma once

#include "engine/ui/Image.h"
#include "game/Engine.h"
#include "game/framework/messages/PictureMessages.h"

/// The button of one filter. Each kind says how its effect is switched.
class PictureFilterBase : public Component {
public:
    FIELDS(PictureFilterBase, onObj, filterIcon, fillUse)
    OPERATIONS(PictureFilterBase, OnClickBtnFilter)

    Ref<Image> filterIcon;
    bool fillUse = false; ///< it has a value, for the slider

    void Init(FilterType filterType);
    virtual void Open() { ShowState(); }
    void ShowState() { onObj->setShown(IsOn()); }
    virtual bool IsOn() const { return false; }
    /// Asks the panel, which may only bring back the slider.
    void OnClickBtnFilter();
    virtual void OnClickBtnFilterReset() { _Set(false); }
    virtual void OnClickBtnFilterResetByControlValue() {}
    virtual void OnFillValueChanged(float) {}

protected:
    virtual void _Switch(bool) {}
    virtual void _Apply(bool isActive) { _Set(isActive); }
    void _Set(bool isActive);
    void _Remember(bool isActive);

    FilterType _filterType = FilterType::None;

private:
    Ref<Object> onObj;
};
