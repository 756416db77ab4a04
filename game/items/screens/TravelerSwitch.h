#pragma once

#include "engine/ui/Image.h"
#include "game/Engine.h"

/// Two buttons that lead round a list of travelers, each with the face of the next one on its side.
class TravelerSwitch : public Component {
public:
    FIELDS(TravelerSwitch, leftSlot, rightSlot)
    OPERATIONS(TravelerSwitch, OnClickSelect)

    /// When `shownId` is not in the list, the two buttons lead to its last and its first traveler.
    void Init(const std::vector<int>& travelers, int shownId, Callback<void(int travelerId)> chosen);
    void OnClickSelect(int step) { _chosen(step < 0 ? _leftId : _rightId); }

private:
    Ref<Image> leftSlot, rightSlot;
    int _leftId = 0, _rightId = 0;
    Callback<void(int)> _chosen;
};
