#pragma once

#include "engine/ui/Layout.h"

namespace engine {

/// What Row and Column share: one child after the other.
class LineLayout : public Layout {
public:
    FIELDS(LineLayout, gap_, fill_)

protected:
    explicit LineLayout(Axis axis)
        : axis_(axis) {}

    Room room(Axis axis) const override;
    void place(Axis axis) override;

private:
    void placeAcross(Axis axis);

    const Axis axis_;
    float gap_ = 0;
    bool fill_ = false; ///< across the line the children fill it
};

} // namespace engine
