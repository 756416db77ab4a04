/*
 * Fills a reward slot from one RewardInfo. show asks lookOf for the picture and name, and leaves
 * the slot as it was when there is none. guestOf may replace the picture, countOf chooses between
 * the two count fields, and the grade badge is shown for decorations and for recipes that have a
 * row.
 */
#include "game/ui/widgets/RewardIcon.h"

#include "game/data/CSVDataManager.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/data/tables/TravelerData.h"

COMPONENT(RewardIcon)

using DefsValue::E_RewardType;

/// None for an id that no table has. Plain money has no name.
static std::optional<DefsFunc::IconAndName> lookOf(E_RewardType type, int id) {
    auto ofRow = [id](E_RewardType table) {
        DefsFunc::IconAndName look = DefsFunc::GetRewardInfo(table, id);
        // Either an icon or a name is enough for the row to count as found.
        return look.icon || !look.name.empty() ? std::optional(look) : std::nullopt;
    };
    switch (type) {
    case E_RewardType::Item:
    case E_RewardType::Recipe:
    // Recipes and event materials are looked up as items, under their own id.
    case E_RewardType::EventMaterial: return ofRow(E_RewardType::Item);
    case E_RewardType::Deco: return ofRow(type);
    case E_RewardType::Dia:
    case E_RewardType::RainbowCoin: return DefsFunc::GetRewardInfo(type, 0);
    // Sets the icon alone. The name stays empty, so show does not touch the name label.
    default: return DefsFunc::IconAndName{DefsFunc::GetRewardIcon(type, id)};
    }
}

/// An invitation shows whom it invites.
static DefsFunc::Icon guestOf(E_RewardType type, int id) {
    // Both ends belong to the range: items 39000 and 39999 are looked up, 40000 is not. The empty
    // icon returned here lets show keep the item's own picture.
    if (type != E_RewardType::Item || id < 39000 || id > 39999) return {};
    auto guest = CSVDataManager::Instance().GetTravelerData(DefsValue::E_TravelerInviteFeeType::Ticket, id);
    return guest ? guest->UiIcon() : DefsFunc::Icon();
}

/// What is reckoned from production may be of any size.
static Phrase countOf(const DefsValue::RewardInfo& reward) {
    // A RewardCount of 0 says that the amount is in `biRewardCount`; when both are set,
    // RewardCount wins.
    return reward.RewardCount != 0 ? Phrase::count(reward.RewardCount) : Phrase::amount(reward.biRewardCount);
}

void RewardIcon::show(const DefsValue::RewardInfo& reward) {
    const E_RewardType rewardType = reward.RewardType;
    const int id = reward.RewardId;
    auto look = lookOf(rewardType, id);
    if (!look) return;
    auto guest = guestOf(rewardType, id);
    rewardIcon->setSprite(guest ? guest : look->icon);
    bool isDeco = rewardType == E_RewardType::Deco,
         isThing = isDeco || rewardType == E_RewardType::Item || rewardType == E_RewardType::Recipe;
    // Three of an item, recipe or decoration read ×3, while other types, event materials among
    // them, show the number alone.
    rewardValueText->showPlain(isThing ? "×{0}" : "{0}", countOf(reward));
    if (rewardNameText && !look->name.empty()) rewardNameText->showPhrase(look->name);
    if (!_decoGradeUi) return;
    // Stays null for types other than Recipe, so at most one of the two grade calls below runs. A
    // recipe without a row hides the badge.
    auto recipe = rewardType == E_RewardType::Recipe ? CSVDataManager::Instance().GetDecoRecipeData(id) : nullptr;
    _decoGradeUi->object().setShown(isDeco || recipe);
    if (recipe) _decoGradeUi->SetGrade(recipe->GetDecoGrade());
    if (isDeco) _decoGradeUi->SetDeco(id);
}
