#pragma once

#include "game/Engine.h"

#include <functional>

/// Shows as many things beside each other as there are, each in a copy of `first`, which is the first of them:
///     showSlots(*rewardSlot, int(rewards.size()), [&](Object& slot, int index) { … });
/// A list that may be long is a ListView.
void showSlots(Object& first, int count, const std::function<void(Object& slot, int index)>& fill);
