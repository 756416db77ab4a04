#pragma once

#include "engine/ui/Image.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIParam.h"

/// The part of CommonResultUI that is another for each kind of thing: here its picture and its name.
class CommonResultUI_Base : public Component {
public:
    FIELDS(CommonResultUI_Base, _icon, _nameText, _powerUpDelayTime, _bottomButtonOpenDelayTime)

    virtual void Init(const UI::UIParam& param);
    float GetPowerUpDelayTime() const { return _powerUpDelayTime; }
    float GetBottomButtonOpenDelayTime() const { return _bottomButtonOpenDelayTime; }

protected:
    Ref<Image> _icon;
    Ref<LocalFont> _nameText;

private:
    float _powerUpDelayTime = 2, _bottomButtonOpenDelayTime = 2;
};

// These have nothing more to show.

class CommonResultUI_Travel : public CommonResultUI_Base {
public:
    FIELDS(CommonResultUI_Travel)
};

class CommonResultUI_LandMark : public CommonResultUI_Base {
public:
    FIELDS(CommonResultUI_LandMark)
};
