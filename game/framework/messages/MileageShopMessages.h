#pragma once

#include "game/framework/Message.h"

namespace Message {

/// No poster and no listener in the system.
struct ResetMileageShopItem : Coded<eMESSAGE_CODE::ResetMileageShopItem> {
    bool isRecipe = false;
};

} // namespace Message
