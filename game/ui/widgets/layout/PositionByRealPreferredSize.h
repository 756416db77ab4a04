#pragma once

#include "game/ui/widgets/layout/BasicPreferredSizeUI.h"

/// Stands just before the first letter of a text or just after its last. That has its pivot where it is aligned.
class PositionByRealPreferredSize : public BasicPreferredSizeUI {
public:
    FIELDS(PositionByRealPreferredSize, isMiddleOn, isLeft, offSet, offSetY, changeAnchors)

protected:
    void onCreate() override;
    void _Apply(Vec2 size) override;

private:
    float _Beside(float lettersWidth) const;

    bool isMiddleOn = false; ///< on the text instead
    bool isLeft = true;
    float offSet = 0, offSetY = 0;
    bool changeAnchors = true; ///< it hangs by its middle on that of its parent
};
