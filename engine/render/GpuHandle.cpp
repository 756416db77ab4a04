/*
 * Makes one driver object and releases it if the same driver start and a window are still there.
 */
#include "engine/render/GpuHandle.h"

#include "engine/device/Window.h"

namespace engine {

GpuHandle::GpuHandle(Make* make, Release* release)
    : start_(driverStarts())
    , release_(release) {
    make(1, &id_);
}

GpuHandle::~GpuHandle() {
    // After a new start the number may name something else.
    if (*this && hasWindow()) release_(1, &id_);
}

GpuHandle::operator unsigned() const { return start_ == driverStarts() ? id_ : 0; }

} // namespace engine
