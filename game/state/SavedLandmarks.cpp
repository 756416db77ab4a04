/*
 * Landmarks are looked up by their link, not by their id. Opening adds a record only for a new
 * link, and later changes of level or skill time do nothing for a link that has none.
 */
#include "game/state/SavedLandmarks.h"

#include "game/state/LocalUserInfo.h"

using Element = DataObject::LocalLandmarkElement;

void SavedLandmarks::SaveLandmarkData() { LocalUserInfo::Instance()->AddSaveList(LANDMARK, false); }

void SavedLandmarks::OpenLandMark(int link_landmark_id, int level) {
    if (GetLandMark(link_landmark_id)) return;
    auto& owned = Landmark.LandmarkInventory;
    // The id is the number of landmarks before this one is added: the first gets 0, the third gets
    // 2.
    owned.push_back({.id = int(owned.size()), .link = link_landmark_id, .lv = level});
    SaveLandmarkData();
}

Found<Element> SavedLandmarks::GetLandMark(int link_landmark_id) {
    return Landmark.LandmarkInventory.find(&Element::link, link_landmark_id);
}

void SavedLandmarks::LevelUpLandMark(int link_landmark_id, int nLevel) {
    auto landmark = GetLandMark(link_landmark_id);
    if (!landmark) return;
    landmark->lv = nLevel;
    SaveLandmarkData();
}
void SavedLandmarks::UseSkillLandMark(int link_landmark_id, double lastUserSkillTime) {
    auto landmark = GetLandMark(link_landmark_id);
    if (!landmark) return;
    landmark->time = lastUserSkillTime;
    SaveLandmarkData();
}
