/*
 * Applies the COMPONENT macro to the controller; its header holds the rest.
 */
#include "game/quests/DailyRequestQuestController.h"

COMPONENT(DailyRequestQuestController)
