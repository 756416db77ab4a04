/*
 * Chooses the phrase that tells what a craft makes.
 */
#include "game/data/definitions/DefsString.h"

Phrase DefsString::GetCraftTypeText(CraftType type, const Phrase& name) {
    switch (type) {
    case CraftType::Type_ALL: return "local_craft_type_all";
    case CraftType::Type_Head_Random: return "local_craft_type_head";
    case CraftType::Type_Neck_Random: return "local_craft_type_neck";
    case CraftType::Type_Eye_Random: return "local_craft_type_eye";
    case CraftType::Type_Back_Random: return "local_craft_type_back";
    // From here on the phrase carries `name` as its argument; the kinds above ignore it.
    case CraftType::Type_Accessory_Target: return {"local_craft_type_accessory", name};
    case CraftType::Type_Item: return {"local_craft_type_item", name};
    case CraftType::Type_Deco:
    case CraftType::Type_DecoSpecial: return {"local_craft_type_deco", name};
    case CraftType::Type_Costume: return {"local_craft_type_costume", name};
    // A type without a text gives an empty key and no error, so a new CraftType needs a case here.
    default: return "";
    }
}
