#pragma once

#include "engine/motion/Motion.h"
#include "game/framework/MessageListeners.h"
#include "game/scenery/weather/IDayTimeUpdater.h"

namespace Message {
struct TravelObjectAppear;
}

/// Shows one of its children after another, the constellations over the observatory, while it is full night.
class A9_Observatory_ZodiacManager : public IDayTimeUpdater {
public:
    FIELDS(A9_Observatory_ZodiacManager, startZodiac, showMinTime, showMaxTime)

    OptionalRef<Object> startZodiac; ///< seen while the place appears
    float showMinTime = 10, showMaxTime = 20;

    void UpdateDayTime(float time) override;

protected:
    void onCreate() override;

private:
    int _PlaceId() const; ///< of the place that it stands in
    void _OnAppear(const Message::TravelObjectAppear& message);
    void _Show(Ref<Object> zodiac);
    void _ScheduleChange();
    void _Change();

    MessageListeners _messages;
    bool _isChangePending = false;
    Motion _zodiacSeq;
};
