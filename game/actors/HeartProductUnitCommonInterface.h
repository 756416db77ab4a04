#pragma once

/// A component of something over which hearts appear.
class HeartProductUnitCommonInterface {
public:
    virtual ~HeartProductUnitCommonInterface() = default;
    /// A big one was collected there.
    virtual void ShowDoubleHeartEffect() = 0;
};
