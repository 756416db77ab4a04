/*
 * Registers two boot steps that take their behaviour from BTSProcessor.
 */
#include "game/shell/PlainSteps.h"

COMPONENT(DeviceSetting)
COMPONENT(TableDataLoad)
