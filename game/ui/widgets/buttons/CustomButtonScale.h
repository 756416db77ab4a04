#pragma once

#include "engine/motion/Motion.h"
#include "game/Engine.h"

/// Lets a button sink and rise again, whenever that says so.
class CustomButtonScale : public Component {
public:
    FIELDS(CustomButtonScale, start, end, whole, easeType, duration, delay, scaleTarget)

    void PlayEndTween(); ///< it sinks, always from the start
    void PlayStartTween() { _PlayTween(start); }
    void StartScale(); ///< it has risen, at once

protected:
    void onFieldsSet() override;
    /// A button that closes its screen must not come back small.
    void onDisable() override;

private:
    Object& _Target() const { return scaleTarget ? *scaleTarget : object(); }
    void _PlayTween(Vec3 to);

    Vec3 start{1, 1, 1}, end{0.96f, 0.96f, 0.96f}; ///< parts of `whole`
    Vec3 whole;                                    ///< as its template has it, also in a copy of a sunken one
    Ease easeType = Ease::OutCirc;
    float duration = 0.1f, delay = 0;
    OptionalRef<Object> scaleTarget; ///< else its own object
    Motion _sequence;
};
