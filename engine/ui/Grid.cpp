/*
 * Works out rows and columns of equal cells and places the children in them. Without a fixed
 * column count the rows depend on the width inside, so the X axis has to be settled before Y is
 * measured or placed.
 */
#include "engine/ui/Grid.h"

namespace engine {

COMPONENT(Grid)

int Grid::columnCount() const {
    if (columns_ > 0) return columns_;
    float step = cell_.x + gap_.x;
    // The last cell needs no gap after it, so one is added to the width: 320 with cells of 100 and
    // gaps of 10 gives 330 / 110 = 3 columns.
    return step > 0 ? std::max(1, int((inside(Axis::X) + gap_.x) / step)) : 1;
}

/// Of `count` cells in a line.
static float length(int count, float cell, float gap) { return count > 0 ? float(count) * (cell + gap) - gap : 0; }

Room Grid::room(Axis axis) const {
    int count = int(parts().size()), columns = axis == Axis::X && columns_ == 0 ? count : columnCount();
    float inner =
        axis == Axis::X ? length(columns, cell_.x, gap_.x) : length((count + columns - 1) / columns, cell_.y, gap_.y);
    float all = inner + before(axis) + after(axis);
    bool mayWrap = axis == Axis::X && columns_ == 0;
    // Where cells may wrap, the first value is a single column's width and the second that of all
    // cells in one row.
    return {mayWrap ? cell_.x + before(axis) + after(axis) : all, all};
}

void Grid::place(Axis axis) {
    auto all = parts();
    bool isX = axis == Axis::X;
    // Rows are rounded up: 7 cells in 3 columns need (7 + 2) / 3 = 3.
    int count = int(all.size()), columns = columnCount(), lines = isX ? columns : (count + columns - 1) / columns;
    float cell = isX ? cell_.x : cell_.y, gap = isX ? gap_.x : gap_.y, space = inside(axis);
    if (isX && fill_) cell = (space + gap) / float(columns) - gap;
    float start = before(axis) + (space - length(lines, cell, gap)) * alignment(axis);
    const int inLastRow = count % columns, firstOfLastRow = count - inLastRow;
    // Half the width of the empty places: with 1 cell left over in 3 columns, cells of 100 and
    // gaps of 10, it is 2 * 110 / 2 = 110, the middle column. A full last row has no inset.
    const float inset = isX && middle_ && inLastRow > 0 ? float(columns - inLastRow) * (cell + gap) / 2 : 0;
    for (int i = 0; i < count; i++)
        put(*all[size_t(i)], axis,
            start + float(isX ? i % columns : i / columns) * (cell + gap) + (i >= firstOfLastRow ? inset : 0), cell);
}

} // namespace engine
