#pragma once

#include "game/Engine.h"

class LocalFont;
class QuestElement;

// What the lobby's notices ask about the main quest.

/// None while there is none.
Ref<QuestElement> currentMainQuest();
/// What it asks for, cut to the length of a notice, in whatever language is chosen.
void showQuestDesc(LocalFont& label, Ref<QuestElement> quest);
