#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Panel.h"
#include "game/framework/localization/LocalFont.h"

class AccessoryElement;
class ItemElement;

ENUM(E_InventoryMode, Normal, Sell)

/// A material or an accessory in a list: `item-slot`.
class InventorySlot : public Component {
public:
    FIELDS(InventorySlot, _bg, _selectObject, _tfName, _tfCount, _tfGainValue, _icon, _notiShortcut, _onlyTargetItem,
           _newMark, _iconNotInColor)
    OPERATIONS(InventorySlot, OnSelectItem)

    void SetData(int itemId, E_InventoryMode mode);
    int ItemId() const { return _itemId; }
    void SelectSlot(bool isSelected);
    /// Shows the item as it is now.
    virtual void Refresh();

    virtual void OnSelectItem();

protected:
    ItemElement& Item() const;
    AccessoryElement* Accessory() const; ///< none of a material

    Ref<Panel> _bg;
    bool _bSelect = false;

private:
    void ShowFrame(bool isShown);

    Ref<Object> _selectObject, _notiShortcut, _newMark;
    Ref<LocalFont> _tfName, _tfCount, _tfGainValue;
    Ref<Image> _icon, _onlyTargetItem;
    Color _iconNotInColor;

    int _itemId = 0;
    E_InventoryMode _invenMode = E_InventoryMode::Normal;
};

/// Whether the player has any. Of accessories the worn ones count, too.
bool isOwned(const ItemElement& item);
