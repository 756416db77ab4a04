#pragma once

#include "game/framework/Message.h"

namespace Message {

/// A tutorial was marked cleared (after it was saved; also posted when it was cleared before).
struct TutorialClear : Coded<eMESSAGE_CODE::TutorialClear> {
    int clearedTutorialId = 0;
};

} // namespace Message
