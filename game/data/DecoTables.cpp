#include "game/data/CSVDataManager.h"
#include "game/data/Table.h"
#include "game/data/tables/DecoRecipeData.h"

// The tables of decorations: objects, recipes, places, themes and quests.

using namespace CSVData;

const Rows<DecoRecipeData>& CSVDataManager::DecoRecipeData() { return table<CSVData::DecoRecipeData>().rows(); }
Found<DecoRecipeData> CSVDataManager::GetDecoRecipeData(int id) { return table<CSVData::DecoRecipeData>().get(id); }
