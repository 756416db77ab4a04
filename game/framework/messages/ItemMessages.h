#pragma once

#include "engine/math/BigInteger.h"
#include "game/framework/Message.h"

namespace Message {

/// An accessory was put on (true) or taken off (false) a traveler in the dress room.
struct AccessoryItemEquip : Coded<eMESSAGE_CODE::AccessoryItemEquip> {
    int ActorId = 0;
    int AccId = 0;
    bool IsEquip = false;
};

/// An accessory slot was selected or unselected in a list.
struct AccessoryUISelectSlot : Coded<eMESSAGE_CODE::AccessoryUISelectSlot> {
    int AccId = 0;
    bool IsSelected = false;
};

/// An accessory was put on the sell list, Count now chosen.
struct AccessoryAddSell : Coded<eMESSAGE_CODE::AccessoryAddSell> {
    int AccId = 0;
    int Count = 0;
};

/// An accessory was taken off the sell list.
struct AccessoryRemoveSell : Coded<eMESSAGE_CODE::AccessoryRemoveSell> {
    int AccId = 0;
    int Count = 0;
};

/// The sale of the sell list is done.
struct AccessorySellComplete : Coded<eMESSAGE_CODE::AccessorySellComplete> {};

/// The stock of a material changed by count (or by bigCount for event materials held as big integers; negative
/// when removed).
struct MaterialChange : Coded<eMESSAGE_CODE::MaterialChange> {
    int mId = 0;
    int count = 0;
    BigInteger bigCount;
};

/// A shop item in the inventory (tickets and the like) changed by Count (negative when used).
struct ShopItemChange : Coded<eMESSAGE_CODE::ShopItemChange> {
    int Id = 0;
    int Count = 0;
};

/// A treasure box was opened.
struct OpenTreasureBox : Coded<eMESSAGE_CODE::OpenTreasureBox> {};

/// An accessory was added to the inventory.
struct AddAccessoryItem : Coded<eMESSAGE_CODE::AddAccessoryItem> {
    int AccId = 0;
};

/// The set of new marks of an inventory category changed (a mark added, or the category's last mark removed).
struct UpdateItemNewMarkCategory : Coded<eMESSAGE_CODE::UpdateItemNewMarkCategory> {
    int Category = 0;
};

/// An accessory's owned count is now currentCount.
struct AccessoryChange : Coded<eMESSAGE_CODE::AccessoryChange> {
    int accId = 0;
    int currentCount = 0;
};

/// A deco recipe was added (Count 1) or removed (negative).
struct RecipeChange : Coded<eMESSAGE_CODE::RecipeChange> {
    int Id = 0;
    int Count = 0;
};

/// An item of the inventory changed: posted by InventoryController after every add or remove of a material,
/// accessory, costume, recipe or shop item, with its id.
struct InventoryUpdate : Coded<eMESSAGE_CODE::InventoryUpdate> {
    int mId = 0;
};

/// A costume was obtained for the first time.
struct AddCostumeItem : Coded<eMESSAGE_CODE::AddCostumeItem> {
    int CostumeId = 0;
};

} // namespace Message
