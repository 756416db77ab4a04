/*
 * Keeps two sets of marks, one for the inventory and one for decorations, each by category and id.
 * Adding or removing changes the set first and then calls changed or decoChanged, which send news
 * of the category where needed and queue the save. The inventory also updates its alarm there;
 * decorations have none.
 */
#include "game/state/SavedNewMarks.h"

#include "game/framework/MessageSender.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/state/LocalUserInfo.h"

// The inventory, which has a red dot in the lobby

void SavedNewMarks::SaveInventoryItemNewMarkData() {
    LocalUserInfo::Instance()->AddSaveList(INVENTORY_NEW_MARK, false);
}

/// `isNews` when the mark of the category itself may have come or gone.
void SavedNewMarks::changed(int category, bool isNews) {
    if (isNews) MessageSender::Instance().UpdateItemNewMarkCategory(category);
    SaveInventoryItemNewMarkData();
    // Without a running game only the alarm is left out; the news and the save are done by then.
    // The alarm depends on marks in all categories, so clearing one category does not turn it off
    // while another is marked.
    if (auto game = GamePlayManager::Instance())
        game->GameAlarmController().UpdateAlarm(E_AlarmType::Inventory, IsInventoryNewMarkItem(),
                                                E_AlarmActiveInfo::Blue);
}

void SavedNewMarks::AddInventoryNewMark(int category, int id) {
    InventoryNewMark.Add(category, id);
    // News goes out with every added mark, even if the category had one before.
    changed(category, true);
}
void SavedNewMarks::RemoveInventoryNewMark(int category, int id) {
    // The category is asked after the removal, so news goes out only when its last mark has gone.
    // When Remove gives false, nothing is sent or saved.
    if (InventoryNewMark.Remove(category, id)) changed(category, !IsInventoryNewMarkCategory(category));
}
void SavedNewMarks::RemoveInventoryNewMarkCategory(int category) {
    // A category without marks ends here, which spares the news and the save.
    if (!IsInventoryNewMarkCategory(category)) return;
    InventoryNewMark.category.erase(category);
    changed(category, true);
}
bool SavedNewMarks::IsInventoryNewMarkCategory(int category) const { return InventoryNewMark.IsMarked(category); }
bool SavedNewMarks::IsInventoryNewMark(int category, int id) const { return InventoryNewMark.IsMarked(category, id); }
bool SavedNewMarks::IsInventoryNewMarkItem() const { return InventoryNewMark.IsAnyMarked(); }

// Decorations

void SavedNewMarks::SaveDecoInventoryItemNewMarkData() {
    LocalUserInfo::Instance()->AddSaveList(DECO_INVENTORY_NEW_MARK, false);
}

void SavedNewMarks::decoChanged(int category, bool isNews) {
    if (isNews) MessageSender::Instance().UpdateDecoNewMarkCategory(category);
    SaveDecoInventoryItemNewMarkData();
}

void SavedNewMarks::AddDecoInventoryNewMark(int category, int id) {
    DecoInventoryNewMark.Add(category, id);
    decoChanged(category, true);
}
void SavedNewMarks::RemoveDecoInventoryNewMark(int category, int id) {
    // As in the inventory, the order matters: remove first, then ask whether the category still
    // has a mark.
    if (DecoInventoryNewMark.Remove(category, id)) decoChanged(category, !IsDecoInventoryNewMarkCategory(category));
}
bool SavedNewMarks::IsDecoInventoryNewMarkCategory(int category) const {
    return DecoInventoryNewMark.IsMarked(category);
}
bool SavedNewMarks::IsDecoInventoryNewMark(int category, int id) const {
    return DecoInventoryNewMark.IsMarked(category, id);
}
bool SavedNewMarks::IsDecoInventoryNewMarkItem() const { return DecoInventoryNewMark.IsAnyMarked(); }
