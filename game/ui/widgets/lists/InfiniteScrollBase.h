#pragma once

#include "game/Engine.h"

/// A row of an InfiniteScrollRect, which shows one entry now and another later.
class InfiniteScrollBase : public Component {
public:
    FIELDS(InfiniteScrollBase)
    OPERATIONS(InfiniteScrollBase, OnClickBtnSlot)

    virtual void Init(int /*dataIndex*/) {}
    virtual void OnClickBtnSlot() {}
};
