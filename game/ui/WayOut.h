#pragma once

#include "engine/app/Element.h"

/// What somebody touches who wants to leave the screen on top and has no back key: its cross or arrow, else its "no",
/// else what stands last on it, such as "thanks". None when nothing can be touched.
Ref<engine::Object> wayOut(const engine::Elements& usable);
/// Touches it, as soon as there is one.
void touchWayOut();
