#pragma once

#include <utility>

namespace engine {

/// Owns one thing that lives in the graphics driver and gives it back at its end. When the driver has begun anew it is
/// 0, as before it was made, and its owner makes another.
class GpuHandle {
public:
    using Make = void(int count, unsigned* ids);
    using Release = void(int count, const unsigned* ids);

    GpuHandle() = default;
    /// GpuHandle(glGenBuffers, glDeleteBuffers)
    GpuHandle(Make* make, Release* release);
    GpuHandle(GpuHandle&& other) noexcept { *this = std::move(other); }
    GpuHandle& operator=(GpuHandle&& other) noexcept {
        std::swap(id_, other.id_);
        std::swap(start_, other.start_);
        std::swap(release_, other.release_);
        return *this;
    }
    ~GpuHandle();

    operator unsigned() const;

private:
    unsigned id_ = 0;
    unsigned start_ = 0; ///< of the driver that knows it
    Release* release_ = nullptr;
};

} // namespace engine
