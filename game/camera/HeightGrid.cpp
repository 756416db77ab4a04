/*
 * Lays out cells row by row on a flat grid, and shapes their heights with a brush that weakens
 * towards its edge.
 */
#include "game/camera/HeightGrid.h"

#include "engine/motion/Ease.h"

COMPONENT(HeightGrid)

void HeightGrid::GenerateGrid() {
    // With a cellDistance of 1, ten rows run from -5 to 4.
    auto along = [&](int index, int count) { return cellDistance * float(index) - float(count) / 2; };
    gridPoints.clear();
    for (int row = 0; row < maxRowCount; row++)
        for (int column = 0; column < maxColumnCount; column++)
            gridPoints.push_back({{along(row, maxRowCount), 0, along(column, maxColumnCount)}, row, column});
}

void HeightGrid::BrushCell(HeightGridCell& cell, Vec3 position, float brushSize) {
    // Taken before the loop, which may move the cell itself and so change the difference.
    const float rise = position.y - cell.localPosition.y;
    for (HeightGridCell& other : gridPoints) {
        // 1 in the middle of the brush and 0 at its edge. Halfway out, the easing gives 0.5 and a
        // cell gets half the rise.
        const float nearness = inverseLerp(brushSize, 0, distance(other.localPosition.xz(), position.xz()));
        other.localPosition.y += rise * eased(Ease::InOutSine, nearness);
    }
    cell.localPosition = position;
}
