/*
 * Applies COMPONENT to AttendanceController, whose methods are all defined in its header.
 */
#include "game/quests/AttendanceController.h"

COMPONENT(AttendanceController)
