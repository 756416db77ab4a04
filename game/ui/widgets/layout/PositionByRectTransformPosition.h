#pragma once

#include "game/framework/loop/GameRoutine.h"

/// With `checkUpdate` it goes where another element has gone.
class PositionByRectTransformPosition : public GameRoutine<> {
public:
    FIELDS(PositionByRectTransformPosition, targetRectTr, checkUpdate, fixedXpos, fixedYpos, offSet, offSetY,
           changeAnchors)

    void Execute(float) override;

protected:
    void onCreate() override;

private:
    OptionalRef<Object> targetRectTr;
    bool checkUpdate = false;
    bool fixedXpos = false, fixedYpos = false; ///< it doesn't follow that way
    float offSet = 0, offSetY = 0;
    bool changeAnchors = true; ///< it hangs by its middle on that of its parent
    std::optional<Vec2> _prevPos;
};
