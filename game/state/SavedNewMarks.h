/*
 * Holds two independent sets of marks with matching calls for each. Adding and removing end in the
 * private changed or decoChanged, so news and saving follow from each change. Code that alters the
 * sets directly has to see to both itself.
 */
#pragma once

#include "game/state/records/ItemRecords.h"

/// What the player has not looked at yet, in the inventory and among the decorations, by category.
class SavedNewMarks {
public:
    static constexpr const char* INVENTORY_NEW_MARK = "InventoryNewMark";
    static constexpr const char* DECO_INVENTORY_NEW_MARK = "DecoInventoryNewMark";

    // Both have the same type, but each is queued for saving under its own name.
    DataObject::LocalIventoryNewItemCategory InventoryNewMark, DecoInventoryNewMark;

    void SaveInventoryItemNewMarkData();
    void AddInventoryNewMark(int category, int id);
    void RemoveInventoryNewMark(int category, int id);
    void RemoveInventoryNewMarkCategory(int category);
    bool IsInventoryNewMarkCategory(int category) const;
    bool IsInventoryNewMark(int category, int id) const;
    bool IsInventoryNewMarkItem() const; ///< anything at all

    void SaveDecoInventoryItemNewMarkData();
    void AddDecoInventoryNewMark(int category, int id);
    void RemoveDecoInventoryNewMark(int category, int id);
    bool IsDecoInventoryNewMarkCategory(int category) const;
    bool IsDecoInventoryNewMark(int category, int id) const;
    bool IsDecoInventoryNewMarkItem() const;

private:
    // To be called after the set has changed, since it reads the marks to set the alarm.
    void changed(int category, bool isNews);
    void decoChanged(int category, bool isNews);
};
