/*
 * Turns a kind of money, reward, notice or grade, often with an id, into the sprite and text that
 * screens show for it. Each function switches on the kind: plain currencies have a fixed sprite in
 * the "lobby" atlas, while kinds with an id go through the shared lookups itemOf, decoOf and
 * musicOf, which take icon and name from the same table row. Tokens, puzzle pieces and goal
 * rewards can depend on the running events, so those functions ask the controllers, which must
 * exist by then. Decoration categories and grades come from constant tables instead.
 */
#include "game/data/rules/Icons.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/definitions/DefsColor.h"
#include "game/data/tables/BGMData.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/data/tables/EventData.h"
#include "game/data/tables/EventMaterialData.h"
#include "game/data/tables/EventTokenData.h"
#include "game/data/tables/PackageUnlockData.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/data/tables/TravelerData.h"
#include "game/economy/MoneyDataController.h"
#include "game/events/EventController.h"
#include "game/events/puzzles/PersonalEventController.h"
#include "game/framework/ResourceManager.h"

#include <fmt/format.h>

using DefsColor::rgb;
using DefsValue::E_MoneyType;
using DefsValue::E_RewardType;

namespace DefsFunc {

namespace {

CSVDataManager& tables() { return CSVDataManager::Instance(); }
Icon lobby(const std::string& name) { return ResourceManager::LoadSpriteFromAtlas("lobby", name); }

/// Whatever an item id names, materials of events too.
IconAndName itemOf(int id) {
    // The id alone decides the table: the limit itself is still an ordinary item, and anything
    // above it is sought only among the event materials. An item row with a higher id would never
    // be found here.
    if (id > DefsValue::ConstantValue::CHECK_EVENT_MATERIAL_ID) {
        auto material = tables().GetEventMaterialData(id);
        return material ? IconAndName{material->Icon(), material->GetLocalName()} : IconAndName();
    }
    auto item = tables().GetItemData(id);
    return item ? IconAndName{item->GetIcon(), item->GetLocalName()} : IconAndName();
}
IconAndName decoOf(int id) {
    auto deco = tables().GetDecoObjectData(id);
    return deco ? IconAndName{ResourceManager::LoadSpriteFromAtlas(deco->icon_path, deco->icon_name), deco->local_name}
                : IconAndName();
}
// The picture is loaded as a single sprite, unlike that of a decoration, which sits in an atlas.
// Phrase::plain is needed because the title is finished text, while names such as "local_gold" are
// keys to be translated.
IconAndName musicOf(int id) {
    auto music = tables().GetBGMData(id);
    return music ? IconAndName{ResourceManager::LoadAsset<Sprite>(music->icon_path, music->icon_name),
                               Phrase::plain(music->name)}
                 : IconAndName();
}

} // namespace

// Only EventMaterial reads param. Token takes the icon of the current event, so no id can select
// another token here; GetRewardIcon does that.
Icon GetMoneyIcon(E_MoneyType moneyType, int param) {
    switch (moneyType) {
    case E_MoneyType::Gold: return lobby("Money_gold");
    case E_MoneyType::Heart: return lobby("Money_heart");
    case E_MoneyType::Ruby: return lobby("Money_ruby");
    case E_MoneyType::Ticket: return lobby("Money_ticket");
    case E_MoneyType::Dia: return lobby("Money_Dia");
    case E_MoneyType::RainbowCoin: return lobby("Money_PuzzlePiece");
    case E_MoneyType::EventMaterial: return itemOf(param).icon;
    case E_MoneyType::Token: return GetTokenIcon();
    default: return {};
    }
}

// The id matters for Item, Recipe, Deco, BGM and Token, and the default of 0 suits only the other
// kinds. A recipe is looked up by item id, so it looks like an item.
Icon GetRewardIcon(E_RewardType rewardType, int id) {
    switch (rewardType) {
    case E_RewardType::Gold: return lobby("Money_gold");
    case E_RewardType::Heart: return lobby("Money_heart");
    case E_RewardType::Ruby: return lobby("Money_ruby");
    case E_RewardType::Ticket: return lobby("Money_ticket");
    case E_RewardType::Item:
    case E_RewardType::Recipe: return itemOf(id).icon;
    case E_RewardType::Deco: return decoOf(id).icon;
    case E_RewardType::MaxExtendDeco: return lobby("Money_Leaf");
    case E_RewardType::BGM: return musicOf(id).icon;
    case E_RewardType::Dia: return lobby("Money_Dia");
    case E_RewardType::RainbowCoin: return lobby("Money_PuzzlePiece");
    case E_RewardType::HealingPoint: return lobby("Money_HappyFruit");
    // The token's own row is read, not the running event, so a reward keeps its picture whichever
    // event is on.
    case E_RewardType::Token: {
        auto token = tables().GetEventTokenData(id);
        return token ? ResourceManager::LoadSpriteFromAtlas(token->atlas, token->icn_big_name) : Icon();
    }
    default: return {};
    }
}

// Covers other kinds than GetRewardInfo: Recipe has a name here and no entry there, while Gold,
// Ruby, Dia and Token are named only there.
Phrase GetRewardName(E_RewardType rewardType, int id) {
    switch (rewardType) {
    case E_RewardType::Item:
    case E_RewardType::Recipe: return itemOf(id).name;
    case E_RewardType::Deco: return decoOf(id).name;
    case E_RewardType::BGM: return musicOf(id).name;
    case E_RewardType::RainbowCoin: return "local_rainbowcoin";
    default: return "";
    }
}

// Plain currencies leave out the id because their sprite is fixed. Token must pass it on, since
// its picture comes from a table row, though its name is the same for every token.
IconAndName GetRewardInfo(E_RewardType rewardType, int id) {
    switch (rewardType) {
    case E_RewardType::Gold: return {GetRewardIcon(rewardType), "local_gold"};
    case E_RewardType::Ruby: return {GetRewardIcon(rewardType), "local_currency"};
    case E_RewardType::Item: return itemOf(id);
    case E_RewardType::Deco: return decoOf(id);
    case E_RewardType::BGM: return musicOf(id);
    case E_RewardType::Dia: return {GetRewardIcon(rewardType), "local_dia"};
    case E_RewardType::RainbowCoin: return {GetRewardIcon(rewardType), "local_rainbowcoin"};
    case E_RewardType::Token: return {GetRewardIcon(rewardType, id), "local_token"};
    default: return {};
    }
}

// Maps the event's own reward kinds onto the lookups used for ordinary rewards, so that both look
// alike. eventId is read only for GoalReward.
IconAndName GetEventRewardInfo(Event_Reward_Type rewardType, int rewardId, int eventId) {
    constexpr int goalRewardOfItsOwn = 11; // the event whose last reward has another name
    switch (rewardType) {
    case Event_Reward_Type::Ruby: return GetRewardInfo(E_RewardType::Ruby, rewardId);
    case Event_Reward_Type::Deco: return decoOf(rewardId);
    // Here rewardId is the ticket's item id. The picture is that of the traveler who is invited
    // with this ticket, but the name is the ticket's, so one can be missing while the other is
    // found.
    case Event_Reward_Type::TravelerTicket: {
        auto traveler = tables().GetTravelerData(DefsValue::E_TravelerInviteFeeType::Ticket, rewardId);
        return {traveler ? traveler->UiIcon() : Icon(), itemOf(rewardId).name};
    }
    case Event_Reward_Type::PuzzlePiece: return GetPuzzlePieceInfo(rewardId);
    case Event_Reward_Type::BGM: return musicOf(rewardId);
    // Event 11 gets "local_adventure_end_reward_11", and event 12, for example, the common
    // "local_adventure_end_reward". The picture depends on the event in both cases.
    case Event_Reward_Type::GoalReward:
        return {GetGoalRewardIcon(eventId),
                eventId == goalRewardOfItsOwn ? "local_adventure_end_reward_11" : "local_adventure_end_reward"};
    case Event_Reward_Type::Dia: return GetRewardInfo(E_RewardType::Dia, rewardId);
    case Event_Reward_Type::RainbowCoin: return GetRewardInfo(E_RewardType::RainbowCoin, rewardId);
    // What the box holds is not looked up: rewardId is ignored, and picture and name are the same
    // for each box.
    case Event_Reward_Type::RandomRewardBox:
        return {ResourceManager::LoadSpriteFromAtlas("Event_Exchange", "icn_random"), "item_local_name_30021"};
    case Event_Reward_Type::Item:
    case Event_Reward_Type::Accessory:
    case Event_Reward_Type::Material:
    case Event_Reward_Type::Costume: return itemOf(rewardId);
    default: return {};
    }
}

// The three random kinds show a box and ignore the id, because there is no single item to picture.
// Decorations and recipes share one box.
Icon GetSocialRewardIcon(SocialRewardType rewardType, int id) {
    switch (rewardType) {
    case SocialRewardType::Ruby: return lobby("Money_ruby");
    case SocialRewardType::Dia: return lobby("Money_Dia");
    case SocialRewardType::Gold: return lobby("Money_gold");
    case SocialRewardType::Heart: return lobby("Money_heart");
    case SocialRewardType::Item: return itemOf(id).icon;
    case SocialRewardType::Deco: return decoOf(id).icon;
    case SocialRewardType::RandomAccessory: return lobby("AcceBox");
    case SocialRewardType::RandomDeco:
    case SocialRewardType::RandomRecipe: return lobby("DecoBox");
    default: return {};
    }
}

// What the id refers to depends on the notice: a package unlock row, an item or an event. The
// remaining kinds have a fixed sprite and ignore it.
Icon GetUnlockNoticeIcon(DefsValue::E_UnlockNoticeType noticeType, int id) {
    switch (noticeType) {
        using enum DefsValue::E_UnlockNoticeType;
    case HealingPoint: return lobby("Money_HappyFruit");
    case Package: {
        auto package = tables().GetPackageUnlockData(id);
        return package ? package->Icon() : Icon();
    }
    case Social: return lobby("icn_social");
    case Item: return itemOf(id).icon;
    case PlayReward: return lobby("icn_poppy");
    case MainEvent1:
    case MainEvent2: {
        auto event = tables().GetEventData(id);
        return event ? ResourceManager::LoadSpriteFromAtlas(event->icon_path, event->icon_name) : Icon();
    }
    case MiniGame: return lobby("icn_mini");
    case DreamPicture: return lobby("icn_cattower");
    default: return {};
    }
}

// Decorations

namespace {

// The sprite is a name in the "DecoIcon" atlas, the title a localization key.
struct DecoType {
    DecoObjectType type;
    const char *sprite, *title;
};
// The numbers of type, sprite and title do not run in step: Type00 has "T_06" and category 1,
// Type06 has "T_07" and category 7. They therefore have to be listed, not computed. A category
// without a row here gets no icon and an empty title.
constexpr DecoType decoTypes[] = {
    {DecoObjectType::Npc, "T_00", "local_system_deco_category_npc"},
    {DecoObjectType::Type00, "T_06", "local_system_deco_category_1"},
    {DecoObjectType::Type01, "T_01", "local_system_deco_category_2"},
    {DecoObjectType::Type02, "T_02", "local_system_deco_category_3"},
    {DecoObjectType::Type03, "T_03", "local_system_deco_category_4"},
    {DecoObjectType::Type04, "T_04", "local_system_deco_category_5"},
    {DecoObjectType::Type05, "T_05", "local_system_deco_category_6"},
    {DecoObjectType::Type06, "T_07", "local_system_deco_category_7"},
    {DecoObjectType::Type08, "T_08", "local_system_deco_category_8"},
    {DecoObjectType::Type09, "T_09", "local_system_deco_category_9"},
};
// Searches by the type field, so the order of the rows is free. The pointer leads into the
// constant table and stays valid; null means that the type has no row.
const DecoType* find(DecoObjectType type) {
    auto found = std::ranges::find(decoTypes, type, &DecoType::type);
    return found == std::end(decoTypes) ? nullptr : found;
}

struct DecoGrade {
    const char* letter;
    Color background, text;
};
// The position is the grade, counted from 1: C is 1 and SS is 5. Inserting a row anywhere but at
// the end changes what the later grades mean.
constexpr DecoGrade decoGrades[] = {
    {"C", rgb(248, 248, 248), rgb(171, 171, 171)},  {"B", rgb(221, 238, 251), rgb(96, 160, 225)},
    {"A", rgb(218, 255, 227), rgb(120, 225, 148)},  {"S", rgb(255, 246, 223), rgb(254, 198, 69)},
    {"SS", rgb(251, 220, 220), rgb(255, 114, 114)},
};
// The range is checked before indexing, as grade 0 would otherwise read before the table. Grade 4
// takes row 3, "S"; grades 0 and 6 get "C" with both colors white. The result is a copy, which
// lets the fallback be a temporary.
DecoGrade gradeOf(int grade) {
    return grade >= 1 && grade <= int(std::size(decoGrades)) ? decoGrades[grade - 1]
                                                             : DecoGrade{"C", engine::white, engine::white};
}

} // namespace

Icon GetDecoTypeSprite(DecoObjectType type) {
    const DecoType* known = find(type);
    return known ? ResourceManager::LoadSpriteFromAtlas("DecoIcon", known->sprite) : Icon();
}
Phrase GetDecoTypeTitle(DecoObjectType type) {
    const DecoType* known = find(type);
    return known ? known->title : "";
}
// Letter and colors all go through gradeOf, so they agree for any number, also one outside the
// table.
std::string GetDecoGradeConvertString(int grade) { return gradeOf(grade).letter; }
Color GetDecoGradeBgColor(int grade) { return gradeOf(grade).background; }
Color GetDecoGradeTextColor(int grade) { return gradeOf(grade).text; }

// Costumes and accessories

Icon GetCostumeGradeIcon(CostumeGradeType grade) {
    // Common and any unknown grade share the default, so there is always an icon to ask for,
    // unlike in the switches that return none.
    switch (grade) {
    case CostumeGradeType::Uncommon: return lobby("icn_uncommon");
    case CostumeGradeType::Rare: return lobby("icn_rare");
    case CostumeGradeType::Epic: return lobby("icn_epic");
    case CostumeGradeType::Legendary: return lobby("icn_legendary");
    default: return lobby("icn_common");
    }
}
// Only Common has a color of its own; the four grades above it share one. An unknown grade turns
// white here, although its icon is the common one.
Color GetCostumeNameColor(CostumeGradeType grade) {
    switch (grade) {
    case CostumeGradeType::Common: return rgb(167, 131, 130);
    case CostumeGradeType::Uncommon:
    case CostumeGradeType::Rare:
    case CostumeGradeType::Epic:
    case CostumeGradeType::Legendary: return rgb(145, 83, 255);
    default: return engine::white;
    }
}

Phrase GetAccCategoryTitle(AttachPivotType parts) {
    switch (parts) {
    case AttachPivotType::Head: return "local_inventory_acc_parts_head";
    case AttachPivotType::Neck: return "local_inventory_acc_parts_neck";
    case AttachPivotType::Back: return "local_inventory_acc_parts_back";
    case AttachPivotType::Eye: return "local_inventory_acc_parts_eye";
    case AttachPivotType::Custom1: return "local_inventory_acc_parts_custom";
    default: return "";
    }
}
Icon GetAccessoryMenuIconInfo(AttachPivotType parts) {
    switch (parts) {
    case AttachPivotType::Head: return lobby("Icn_Head");
    case AttachPivotType::Neck: return lobby("Icn_neck");
    case AttachPivotType::Back: return lobby("Icn_Back");
    case AttachPivotType::Eye: return lobby("Icn_Face");
    case AttachPivotType::Custom1: return lobby("Icn_Custom");
    default: return {};
    }
}

// Others

Icon GetHappyLevelIcon(int level) { return lobby(fmt::format("Level_{:02}", std::max(level, 1))); }

// The area's name is put into the translated sentence. Without the area the whole text is empty,
// so that no sentence with a gap appears.
Phrase GetUnlockCondtionAreaText(int areaId) {
    auto area = tables().GetTravelAreaData(areaId);
    return area ? Phrase("local_landmark_discovery_value", area->GetLocalName()) : "";
}

// The controller's current token icon comes first; the image kept for ExplorationFactory stands in
// when there is none.
Icon GetTokenIcon() {
    auto money = MoneyDataController::Instance();
    return money->GetTokenIcon() ? money->GetTokenIcon() : money->ExplorationFactory.tokenImg;
}

IconAndName GetPuzzlePieceInfo(int id) {
    auto puzzles = PersonalEventController::Instance();
    return {puzzles->GetPuzzleSprite(id), puzzles->GetPuzzlePieceName(id)};
}

// The box is always asked for in the Legend grade, so the goal reward looks the same whatever
// grade the player has reached.
Icon GetGoalRewardIcon(int eventId) {
    return EventController::Instance()->GetCurrentGameBoardBoxImage(eventId, true, Event_Grade_Type::Legend);
}

} // namespace DefsFunc
