#pragma once

#include "game/framework/alarm/AlarmData.h"

/// An alarm that counts others in.
class AlarmDataChild : public AlarmData {
public:
    void AddChild(AlarmData& child); ///< once, however often it is added
    int Count() const override;
    void Remove() override;

private:
    void _OnUpdateAlarm() { onChangeElement(); }

    std::vector<Ref<AlarmData>> _listChildData;
};
