#pragma once

#include <utility>

namespace engine {

/// Owns one thing that lives in the graphics driver and gives it back at its end.
class GpuHandle {
public:
    using Make = void(int count, unsigned* ids);
    using Release = void(int count, const unsigned* ids);

    GpuHandle() = default;
    /// GpuHandle(glGenBuffers, glDeleteBuffers)
    GpuHandle(Make* make, Release* release)
        : release_(release) {
        make(1, &id_);
    }
    GpuHandle(GpuHandle&& other) noexcept { *this = std::move(other); }
    GpuHandle& operator=(GpuHandle&& other) noexcept {
        std::swap(id_, other.id_);
        std::swap(release_, other.release_);
        return *this;
    }
    ~GpuHandle();

    operator unsigned() const { return id_; }

private:
    unsigned id_ = 0;
    Release* release_ = nullptr;
};

} // namespace engine
