#pragma once

#include "game/Engine.h"
#include "game/data/tables/Rows.h"

// What the makers are told of a purchase for real money.

/// Empty for a row that has none.
std::string GetInAppLogToken(const CSVData::ShopData& row);
void SendPurchaseItemLog(const CSVData::ShopData& row);
