/*
 * The tip is shown and hidden inline in the class, which leaves only the COMPONENT line here.
 */
#include "game/ui/widgets/buttons/BaseTooltipButton.h"

COMPONENT(BaseTooltipButton)
