/*
 * Adds the counts of its children to its own whenever it is asked, and passes their changes on to
 * its listeners. Children must not form a ring, or Count would never end.
 */
#include "game/framework/alarm/AlarmDataChild.h"

#include <algorithm>

void AlarmDataChild::AddChild(AlarmData& child) {
    if (std::find(_listChildData.begin(), _listChildData.end(), &child) != _listChildData.end()) return;
    _listChildData.push_back(&child);
    child.onChangeElement.add(this, &AlarmDataChild::_OnUpdateAlarm);
}

int AlarmDataChild::Count() const {
    int count = AlarmData::Count();
    // A child that is gone counts as nothing.
    for (const Ref<AlarmData>& child : _listChildData)
        if (child) count += child->Count();
    return count;
}

void AlarmDataChild::Remove() {
    AlarmData::Remove();
    for (const Ref<AlarmData>& child : std::exchange(_listChildData, {}))
        if (child) child->onChangeElement.remove(this, &AlarmDataChild::_OnUpdateAlarm);
}
