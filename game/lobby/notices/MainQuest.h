#pragma once

#include "game/Engine.h"

class QuestElement;

/// What the lobby's notices tell of; none while there is none.
Ref<QuestElement> currentMainQuest();
