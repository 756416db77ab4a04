#include "game/data/CSVDataManager.h"
#include "game/data/Table.h"
#include "game/data/tables/EventData.h"

// The tables that all timed events share.

using namespace CSVData;

const Rows<EventData>& CSVDataManager::EventData() { return table<CSVData::EventData>().rows(); }
Found<EventData> CSVDataManager::GetEventData(int id) { return table<CSVData::EventData>().get(id); }
