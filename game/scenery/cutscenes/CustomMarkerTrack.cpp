/*
 * Fires markers by comparing their times with the stretch of time between two calls of show. The
 * markers are gathered anew from the object on each call, and _passed carries the end of one
 * stretch over to the next.
 */
#include "game/scenery/cutscenes/CustomMarkerTrack.h"

#include "game/scenery/cutscenes/CustomMarker.h"

namespace TimeLine_CustomMarker {

COMPONENT(CustomMarkerTrack)

std::vector<Ref<CustomMarker>> CustomMarkerTrack::_Markers() const {
    std::vector<Ref<CustomMarker>> markers;
    for (Component* component : object().components())
        if (auto* marker = dynamic_cast<CustomMarker*>(component)) markers.push_back(marker);
    return markers;
}

float CustomMarkerTrack::end() const {
    float last = 0;
    for (const Ref<CustomMarker>& marker : _Markers()) last = std::max(last, marker->at);
    return last;
}

void CustomMarkerTrack::show(double time) {
    time += 1e-4; // the very end of a timeline is never shown
    const double before = std::exchange(_passed, time);
    const Ref<CustomMarkerReceiver> receiver = target ? target : get<CustomMarkerReceiver>();
    // Open at the start and closed at the end, so neighbouring stretches never share a marker. The
    // initial -1 lets one at 0 fire.
    for (const Ref<CustomMarker>& marker : _Markers())
        if (receiver && marker && before < marker->at && marker->at <= time) receiver->OnNotify(*marker);
}

} // namespace TimeLine_CustomMarker
