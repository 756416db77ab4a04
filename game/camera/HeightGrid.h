#pragma once

#include "game/Engine.h"

struct HeightGridCell {
    Vec3 localPosition;
    int row = 0, column = 0;
    FIELDS(HeightGridCell, localPosition, row, column)
};

/// Cells whose heights are shaped with a soft brush, by whoever makes a place.
class HeightGrid : public Component {
public:
    FIELDS(HeightGrid, maxRowCount, maxColumnCount, cellDistance, gridPoints)

    int maxRowCount = 10, maxColumnCount = 20;
    float cellDistance = 1;
    std::vector<HeightGridCell> gridPoints;

    /// All of them anew, and flat.
    void GenerateGrid();
    /// Moves one of them. Those around it rise with it, the less the further off they are.
    void BrushCell(HeightGridCell& cell, Vec3 position, float brushSize);
    /// Nothing stands on it: the game takes it as flat.
    float GetHeight(float, float) const { return 0; }
};
