/*
 * Carries the COMPONENT entry for HashTagUI, whose setter is inline in its header.
 */
#include "game/ui/widgets/HashTagUI.h"

COMPONENT(HashTagUI)
