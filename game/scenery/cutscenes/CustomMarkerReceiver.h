#pragma once

#include "engine/object/Hold.h"
#include "game/Engine.h"

namespace TimeLine_CustomMarker {

class CustomMarker;

/// Does what the markers of a timeline say.
class CustomMarkerReceiver : public Component {
public:
    FIELDS(CustomMarkerReceiver)
    virtual void OnNotify(const CustomMarker& marker);

protected:
    void onDisable() override;

private:
    Hold _weather; ///< as long as the timeline is shown
};

/// Knows only the marker that lays out the rainbow road.
class CustomMarkerReceiver_RainbowRoad : public CustomMarkerReceiver {
public:
    FIELDS(CustomMarkerReceiver_RainbowRoad, rainbowRoad)
    Ref<Object> rainbowRoad;
    void OnNotify(const CustomMarker& marker) override;
};

} // namespace TimeLine_CustomMarker
