#pragma once

#include "engine/ui/Layout.h"

namespace engine {

/// Children in equal cells, row by row from the top left.
class Grid : public Layout {
public:
    FIELDS(Grid, cell_, gap_, columns_, fill_, middle_)

protected:
    Room room(Axis axis) const override;
    void place(Axis axis) override;

private:
    int columnCount() const;

    Vec2 cell_{100, 100}, gap_;
    int columns_ = 0;     ///< 0: as many as fit in
    bool fill_ = false;   ///< cells widen until they fill the width
    bool middle_ = false; ///< a last row that isn't full stands in the middle
};

} // namespace engine
