#include "engine/template/SharedCopy.h"

namespace engine {

COMPONENT(SharedCopy)

} // namespace engine
