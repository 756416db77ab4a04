#pragma once

#include "game/framework/Message.h"

namespace Message {

/// A language button was pressed in the options.
struct OptionLanguageChange : Coded<eMESSAGE_CODE::OptionLanguageChange> {
    int selectLanguage = 0;
};

} // namespace Message
