#pragma once

/// One thing that the shop sells.
class ShopBase {
public:
    virtual ~ShopBase() = default;
    /// Whether it can be offered now.
    virtual bool IsActive() const { return true; }
};
