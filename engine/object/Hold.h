#pragma once

#include "engine/object/Callback.h"

namespace engine {

/// Keeps something taken for as long as it, or a copy of it, lasts.
class [[nodiscard]] Hold {
public:
    Hold() = default;

    void release() { share_.reset(); }
    explicit operator bool() const { return share_ != nullptr; }

private:
    friend class Holders;
    std::shared_ptr<void> share_;
};

/// All who hold one thing. They may outlive this.
class Holders {
public:
    /// When the last has let go, the `giveBack` of the first is called.
    Hold take(Callback<void()> giveBack = {});
    bool any() const { return !shares_.expired(); }

private:
    std::weak_ptr<void> shares_;
};

} // namespace engine
