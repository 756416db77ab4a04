/*
 * Holds the manager's COMPONENT line; its methods are inline in the header.
 */
#include "game/framework/MessageManager.h"

COMPONENT(MessageManager)
