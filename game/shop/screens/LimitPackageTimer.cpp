/*
 * Shows the time left of an offer, or hides when there is no end. When the countdown runs out it
 * calls `show(0)`, which replaces the time with the text for an ended offer.
 */
#include "game/shop/screens/LimitPackageTimer.h"

#include "game/framework/localization/LocalFont.h"
#include "game/framework/time/GameTimer.h"

COMPONENT(LimitPackageTimer)

void LimitPackageTimer::show(std::optional<double> secondsLeft, TimeStyle style) {
    constexpr double lastHour = 3600;
    object().setShown(secondsLeft.has_value());
    if (!secondsLeft) return;
    // The limit itself counts: 3600 seconds show the mark, 3601 do not.
    soonSoldOutObj->setShown(*secondsLeft <= lastHour);
    if (*secondsLeft <= 0) return remainTimeText->show("local_shop_package_date_end");
    remainTimeText->countDownTo(
        GameTimer::Instance().CurrentTime() + *secondsLeft,
        {.style = style, .key = "local_event_remain_time", .ended = {this, [this] { show(0); }}});
}
