/*
 * Changes the amount of one element and writes it to the player's inventory data each time.
 * Removing is adding a negative amount, once it is known that there is enough.
 */
#include "game/items/ItemElement.h"

#include "game/state/LocalUserInfo.h"

void ItemElement::Init(int id, int count) {
    _id = id;
    _count = count;
}

std::string ItemElement::GetCount() const { return Phrase::count(Count()).text(); }

void ItemElement::AddItem(int count, bool bNew) {
    // Summed as a BigInteger, because two ints could overflow before toInt sees them.
    _count = (BigInteger(_count) + count).toInt();
    LocalUserInfo::Instance()->UpdateInventoryData(_id, _count);
    UpdateData();
    if (bNew) UpdateNewMark();
}

void ItemElement::AddBigIntItem(const BigInteger& bCount) {
    _bigCount += bCount;
    LocalUserInfo::Instance()->UpdateInventoryData(_id, _bigCount);
}

bool ItemElement::RemoveItem(int count) {
    if (count > Count()) return false;
    AddItem(-count, false);
    return true;
}

bool ItemElement::RemoveItem(const BigInteger& bCount) {
    if (bCount > _bigCount) return false;
    AddBigIntItem(-bCount);
    return true;
}
