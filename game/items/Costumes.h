#pragma once

#include "engine/fields/Found.h"
#include "game/data/tables/CostumeData.h"
#include "game/data/tables/Rows.h"
#include "game/rewards/Price.h"
#include "game/state/records/TravelerRecords.h"

class AccessoryElement;

/// What costumes cost, and what wearing one changes.
namespace Costumes {

/// Its costumes: first the one that is worn, then all that the player has.
CSVData::Rows<CSVData::CostumeData> OfTraveler(int travelerId);
/// The costume it wears. Of a traveler who has not come yet, the one that it will come in.
int WornBy(int travelerId);

Price BasePrice(const CSVData::CostumeData& costume);
Price SalePrice(const CSVData::CostumeData& costume);
Price PriceNow(const CSVData::CostumeData& costume);
Price ClothPrice(const CSVData::CostumeData& costume);
bool AreSoldYet();
/// Buys a costume. Nothing happens when the player has it, or can't pay.
void Buy(const CSVData::CostumeData& costume, const Price& price);

/// The package of the shop that brings it; none unless that can be bought now.
engine::Found<CSVData::ShopData> PackageWith(const CSVData::CostumeData& costume);

/// How many of that accessory the player's costumes have come with.
int CopiesOf(const AccessoryElement& accessory);

/// If the player has it. What it brings takes the place of what its traveler wore `before` costumes were tried on; the
/// rest, and all of it with the costume from before, is worn as it was then. The actor in the world stays as it is.
void Wear(const CSVData::CostumeData& costume, DataObject::LocalTravelerData before);

/// Whether one has come since the player last looked into the wardrobe. The dot there says so, also after a restart.
void NoteNew(bool isNew);
void ShowNew();

} // namespace Costumes
