/*
 * Reads the device's local time at once and then every 60 real seconds, and swings both hands to
 * it.
 */
#include "game/scenery/weather/ClockTowerObject.h"

#include "engine/motion/Motion.h"
#include "engine/time/Date.h"

COMPONENT(ClockTowerObject)

Routine ClockTowerObject::_CoTick() {
    for (;; co_await realSeconds(60)) {
        const Date now = localDate(clocks().device());
        ShowTime(now.hour, now.minute, now.second);
    }
}

void ClockTowerObject::ShowTime(int hour, int minute, int second) {
    // At 15:30:30 the minute hand gets 30.5 × 6 = 183 degrees, and the hour hand 3.5 × 30 = 105.
    const float minutes = float(minute) + float(second) / 60, hours = float(hour % 12) + float(minute) / 60;
    rotate(minNeedle, {0, 0, startMinRot + minutes * 6}, 1).ease(Ease::InOutBack);
    rotate(hourNeedle, {0, 0, startHourRot + hours * 30}, 1).ease(Ease::InOutBack);
}
