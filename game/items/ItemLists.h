#pragma once

#include "game/data/Enumerations.h"

class AccessoryElement;

/// How lists of items are sorted and divided into tabs.
namespace DefsFunc {

// Whether the first comes before the second
bool SortAccessoryList(const AccessoryElement& a, const AccessoryElement& b);

// The tabs of the accessory screens. What has none of its own lies in the first.
int GetConvertPartsToMenuIndex(AttachPivotType parts);
AttachPivotType GetConvertMenuIndexToParts(int menuIndex);

} // namespace DefsFunc
