/*
 * Applies COMPONENT to BeginnerQuestController, whose only method is an empty one in the header.
 */
#include "game/quests/BeginnerQuestController.h"

COMPONENT(BeginnerQuestController)
