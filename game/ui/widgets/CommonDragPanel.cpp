/*
 * Carries the COMPONENT entry for CommonDragPanel, whose handlers are inline in its header.
 */
#include "game/ui/widgets/CommonDragPanel.h"

COMPONENT(CommonDragPanel)
