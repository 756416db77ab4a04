#pragma once

#include "game/rewards/Price.h"
#include "game/ui/words/Asking.h"

/// Asks with an amount of money, or "Free", on the button that confirms. Nothing is paid yet.
[[nodiscard]] Answer<bool> ask(const Phrase& title, const Phrase& text, const Price& price);
