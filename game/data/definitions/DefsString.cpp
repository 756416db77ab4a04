#include "game/data/definitions/DefsString.h"

#include "game/framework/localization/Localization.h"

std::string DefsString::GetCraftTypeText(CraftType type, const std::string& name) {
    const Localization& texts = Localization::Instance();
    switch (type) {
    case CraftType::Type_ALL: return texts.GetLocalText("local_craft_type_all");
    case CraftType::Type_Head_Random: return texts.GetLocalText("local_craft_type_head");
    case CraftType::Type_Neck_Random: return texts.GetLocalText("local_craft_type_neck");
    case CraftType::Type_Eye_Random: return texts.GetLocalText("local_craft_type_eye");
    case CraftType::Type_Back_Random: return texts.GetLocalText("local_craft_type_back");
    case CraftType::Type_Accessory_Target: return texts.GetLocalTextFormat("local_craft_type_accessory", {name});
    case CraftType::Type_Item: return texts.GetLocalTextFormat("local_craft_type_item", {name});
    case CraftType::Type_Deco:
    case CraftType::Type_DecoSpecial: return texts.GetLocalTextFormat("local_craft_type_deco", {name});
    case CraftType::Type_Costume: return texts.GetLocalTextFormat("local_craft_type_costume", {name});
    default: return "";
    }
}
