#pragma once

#include "game/data/Enumerations.h"

class AccessoryElement;
class ItemElement;

/// How lists of items are sorted and divided into tabs.
namespace DefsFunc {

// Whether the first comes before the second
bool SortMaterial(const ItemElement& a, const ItemElement& b);
bool SortCostume(const ItemElement& a, const ItemElement& b);
bool SortAccessoryList(const AccessoryElement& a, const AccessoryElement& b);

// The tabs of the accessory screens. What has none of its own lies in the first.
int GetConvertPartsToMenuIndex(AttachPivotType parts);
AttachPivotType GetConvertMenuIndexToParts(int menuIndex);

} // namespace DefsFunc
