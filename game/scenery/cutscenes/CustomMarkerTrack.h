#pragma once

#include "engine/motion/timeline/Track.h"
#include "game/scenery/cutscenes/CustomMarkerReceiver.h"

namespace TimeLine_CustomMarker {

/// Hands each marker of its object to the receiver, once, when its time has come.
class CustomMarkerTrack : public Track {
public:
    FIELDS(CustomMarkerTrack, target)

    OptionalRef<CustomMarkerReceiver> target; ///< else the one on its own object

    float end() const override;
    void show(double time) override;
    void release() override { _passed = -1; }

private:
    std::vector<Ref<CustomMarker>> _Markers() const;

    double _passed = -1;
};

} // namespace TimeLine_CustomMarker
