/*
 * Counts and logs faults, and words their place from the step, the component's type and its
 * object's path; the component must therefore belong to an object.
 */
#include "engine/object/Guard.h"

#include "engine/device/Log.h"
#include "engine/object/Object.h"

namespace engine {

static int faults = 0;

void reportFault(const std::string& where, const std::exception& fault) {
    faults++;
    log(Level::Error, where + ": " + fault.what());
}

int faultCount() { return faults; }

std::string placeOf(const Component& component, const char* step) {
    return std::string(step) + " of " + component.type().name + " on " + component.object().path();
}

} // namespace engine
