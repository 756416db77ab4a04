#pragma once

#include "engine/fields/Error.h"

namespace engine {

/// What a search answers: a record, or none. Using none throws, so a search that was
/// never expected to fail ends one call instead of the game.
template <class T> class Found {
public:
    Found() = default;
    Found(std::nullptr_t) {}
    Found(T* record)
        : record_(record) {}

    explicit operator bool() const { return record_; }
    T* get() const { return record_; }
    T* operator->() const {
        if (!record_) throw Error("a record that was not found was used");
        return record_;
    }
    T& operator*() const { return *operator->(); }
    bool operator==(const Found&) const = default;
    bool operator==(std::nullptr_t) const { return !record_; }

private:
    T* record_ = nullptr;
};

} // namespace engine
