/*
 * Sets one dimension of each listed element at the start, as a percentage of the standard's: 70
 * percent of a width of 600 is 420.
 */
#include "game/ui/widgets/layout/RectTransformSizeByRate.h"

#include "engine/ui/Layout.h"

COMPONENT(RectTransformSizeByRate)

void RectTransformSizeByRate::onStart() {
    Layout::arrangeChanged(); // which may decide how large the standard is
    for (const auto& [rect, percent] : dynamicDic) {
        Vec2 size = standardRectTr->transform().size() * (float(percent) / 100);
        isWidthCheck ? rect->transform().setWidth(size.x) : rect->transform().setHeight(size.y);
    }
}
