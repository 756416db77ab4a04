#include "engine/render/GpuHandle.h"

#include "engine/device/Window.h"

namespace engine {

GpuHandle::~GpuHandle() {
    if (id_ && hasWindow()) release_(1, &id_); // the driver forgets everything with the window
}

} // namespace engine
