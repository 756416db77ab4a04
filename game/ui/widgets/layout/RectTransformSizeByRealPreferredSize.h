#pragma once

#include "game/ui/widgets/layout/BasicPreferredSizeUI.h"

/// Is as large as the letters of a text, and so much more.
class RectTransformSizeByRealPreferredSize : public BasicPreferredSizeUI {
public:
    FIELDS(RectTransformSizeByRealPreferredSize, changeW, changeH, offSetX, offSetY, setMinMaxSize, minSize, maxSize)

protected:
    void _Apply(Vec2 letters) override;

private:
    bool changeW = true, changeH = true;
    float offSetX = 0, offSetY = 0;
    bool setMinMaxSize = false;
    Vec2 minSize, maxSize;
};
