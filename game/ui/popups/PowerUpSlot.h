#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Engine.h"

/// A line of the power-up banner.
class PowerUpSlot : public Component {
public:
    FIELDS(PowerUpSlot, _icon, _desc, _value)

    /// The icon is one of the lobby's. Without one, or without a value, the line is shorter.
    void Open(const std::string& icon_path, const std::string& desc, const std::string& value);
    void Close() { object().hide(); }
    bool IsOpen() const { return object().shown(); }

private:
    Ref<Image> _icon;
    Ref<Text> _desc, _value;
};
