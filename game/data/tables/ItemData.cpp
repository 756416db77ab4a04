#include "game/data/tables/ItemData.h"

namespace CSVData {

Phrase ItemData::GetLocalName() const {
    const bool isJar = item_type == ItemType::Gold_Ticket || item_type == ItemType::Heart_Ticket;
    return isJar ? Phrase("local_common_remark", Phrase(local_name), Phrase::time(value_scale)) : local_name;
}

} // namespace CSVData
