#pragma once

#include "engine/fields/EnumType.h"

namespace UI {

/// Menus stand beside each other, a popup hides the one below it, and the back key does not close what ignores it.
ENUM(UIOpenType, Menu, Popup, Ignore)

} // namespace UI
