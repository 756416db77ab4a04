#pragma once

#include "engine/ui/Text.h"
#include "game/Engine.h"

/// How many travelers have come, of how many there is room for.
class TravelerUI_TravelerCountInfo : public Component {
public:
    FIELDS(TravelerUI_TravelerCountInfo, normalTravelerCntTxt, vipTravelerCntTxt)

    void DoShowInfo();

private:
    Ref<Text> normalTravelerCntTxt, vipTravelerCntTxt;
};
