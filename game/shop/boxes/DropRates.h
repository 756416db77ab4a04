#pragma once

#include "game/Engine.h"
#include "game/data/rules/Icons.h"
#include "game/ui/params/ShopParams.h"

/// One thing that a draw can give, as a list tells of it.
struct DropRate {
    int sortId = 0;
    DefsFunc::IconAndName look;
    int grade = 0; ///< of a decoration or recipe
    Phrase count, dropRate;
};

/// From the tables and the player's state at this moment, in the order in which they are listed.
std::vector<DropRate> dropRatesOf(const UI::UIParamGachaDropProbabilityData& draw);
