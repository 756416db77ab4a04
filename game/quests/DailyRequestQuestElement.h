#pragma once

#include "engine/math/BigInteger.h"
#include "game/data/Enumerations.h"

/// One thing that a traveler asks for.
class DailyRequestQuestElement {
public:
    E_TravelerQuestType _questType{};
    int _need_item_id = 0;
    int _need_item_amount = 0;
    engine::BigInteger _need_money_amount; ///< of gold or hearts
};
