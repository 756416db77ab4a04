#pragma once

#include "game/ui/widgets/layout/FollowingSize.h"

/// Is as large as another element, plus `sizeOffset` or times `sizeScale`.
class RectTransformSizeByRectTransform : public FollowingSize {
public:
    FIELDS(RectTransformSizeByRectTransform, targetRectTr, isScaleSize, sizeScale, setMaxSize, maxSize, inverseXY)

protected:
    std::optional<Vec2> _TargetSize() const override;
    Vec2 _SizeFor(Vec2 target) const override;

private:
    OptionalRef<Object> targetRectTr;
    bool isScaleSize = false, setMaxSize = false;
    Vec2 sizeScale{1, 1}, maxSize;
    bool inverseXY = false; ///< for one that is turned on its side
};
