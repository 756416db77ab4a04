#pragma once

#include "engine/ui/Text.h"
#include "game/ui/widgets/layout/FollowingSize.h"

/// Is as large as a text would like to be, plus `sizeOffset`.
class RectTransformSizeByText : public FollowingSize {
public:
    FIELDS(RectTransformSizeByText, targetText)

protected:
    std::optional<Vec2> _TargetSize() const override;

private:
    OptionalRef<Text> targetText;
};
