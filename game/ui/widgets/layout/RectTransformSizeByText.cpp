#include "game/ui/widgets/layout/RectTransformSizeByText.h"

COMPONENT(RectTransformSizeByText)

/// The width of the text in one line, and the height of its lines as wide as they are now.
std::optional<Vec2> RectTransformSizeByText::_TargetSize() const {
    if (!targetText) return {};
    return Vec2{targetText->wantedSize().x, targetText->wantedSize(targetText->transform().size().x).y};
}
