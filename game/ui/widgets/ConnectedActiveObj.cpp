/*
 * Carries the COMPONENT entry for ConnectedActiveObj, whose methods are inline in its header.
 */
#include "game/ui/widgets/ConnectedActiveObj.h"

COMPONENT(ConnectedActiveObj)
