#pragma once

#include "engine/motion/Motion.h"
#include "engine/ui/ListView.h"
#include "game/Engine.h"

/// A ListView whose rows fill themselves, as each is an InfiniteScrollBase: `scroll-list` of the kit.
class InfiniteScrollRect : public ListView, public DragHandler {
public:
    FIELDS(InfiniteScrollRect)

    /// Shows so many entries, from the top.
    void Init(int count);
    virtual void VerticalMoveToIndex(int dataIndex, bool isSmooth = false);

    /// A finger stops it on its way to a row.
    bool onPotentialDrag(const Pointer&) override {
        _scrollSequence.kill();
        return false;
    }
    bool takesDrag(const Pointer&) override { return false; }
    void onDrag(const Pointer&) override {}

private:
    Motion _scrollSequence;
};
