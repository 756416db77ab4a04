#pragma once

#include "game/Engine.h"
#include "game/framework/localization/TimeUnits.h"

#include <optional>

class LocalFont;

/// The time that an offer has left, in another colour for its last hour: `offer-timer`.
class LimitPackageTimer : public Component {
public:
    FIELDS(LimitPackageTimer, remainTimeText, soonSoldOutObj)
    /// It hides for an offer without an end.
    void show(std::optional<double> secondsLeft, TimeStyle style = TimeStyle::OneUnit);

private:
    Ref<LocalFont> remainTimeText;
    Ref<Object> soonSoldOutObj;
};
