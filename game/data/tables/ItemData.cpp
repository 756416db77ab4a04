#include "game/data/tables/ItemData.h"

namespace CSVData {

Phrase ItemData::GetLocalName() const {
    const bool isJar = item_type == ItemType::Gold_Ticket || item_type == ItemType::Heart_Ticket;
    if (!isJar) return local_name;
    // Nobody would look for it where it is opened.
    return Phrase("local_common_remark", Phrase(local_name),
                  Phrase::plain("{0} · {1}", Phrase("local_menu_shop"), Phrase::time(value_scale)));
}

} // namespace CSVData
