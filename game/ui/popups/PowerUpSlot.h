#pragma once

#include "engine/ui/Image.h"
#include "game/framework/localization/LocalFont.h"

/// A line of the power-up banner.
class PowerUpSlot : public Component {
public:
    FIELDS(PowerUpSlot, _icon, _desc, _value)

    /// The icon is one of the lobby's. Without one, or without a value, the line is shorter.
    void Open(const std::string& icon_path, const Phrase& desc, const Phrase& value);
    void Close() { object().hide(); }
    bool IsOpen() const { return object().shown(); }

private:
    Ref<Image> _icon;
    Ref<LocalFont> _desc, _value;
};
