#pragma once

#include "game/Engine.h"

/// Lists all travelers who have costumes.
class WardrobeSelectCharacterPop : public Component {
public:
    FIELDS(WardrobeSelectCharacterPop, originSlot)

    void Show(const std::vector<int>& travelers, Callback<void(int travelerId)> chosen);

private:
    Ref<Object> originSlot;
};
