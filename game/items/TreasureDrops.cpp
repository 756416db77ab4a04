/*
 * Decides what travelers find, by two separate ways. While the player watches, a term has to pass
 * and a die has to agree, and the find is returned to the caller. For the time away,
 * RollOfflineTreasure makes one draw per term and piles up the results in three lists, which wait
 * until GetOffElements grants them and sets offlineTreasureTime to now. Until then each new roll
 * replaces the last one and covers the same time.
 */
#include "game/items/TreasureDrops.h"

#include "engine/math/Random.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/data/tables/MaterialData.h"
#include "game/deco/DecoObjectController.h"
#include "game/economy/BaseCampController.h"
#include "game/economy/SkillController.h"
#include "game/framework/Util.h"
#include "game/framework/loop/Main.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/InventoryController.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"

namespace {

using enum DefsValue::E_SkillEffectType;

const CSVData::ConstantData& dropRules() { return CSVDataManager::Instance().constantData(); }
float skillFactor(DefsValue::E_SkillEffectType type) { return SkillController::Instance()->GetSkillEffectValue(type); }
// A chance of 1 or more always happens, so skill factors may push a rate beyond 1 without harm.
bool happens(float chance) { return chance >= dice().range(0.f, 1.f); }

MaterialElement drawAmount(const CSVData::MaterialData& row) {
    MaterialElement found(row.id, dice().range(row.drop_count_min, row.drop_count_max + 1));
    // The doubling is drawn apart from the amount: a draw of 3 becomes 6 when it is lucky.
    found.isDoubleItem = happens(dropRules().material_drop_2x_rate * skillFactor(Increase_Material_Drop2X_Rate));
    if (found.isDoubleItem) found._count *= 2;
    return found;
}

/// The pile of that id, which is begun when there is none.
template <class Element> Element& pileOf(std::vector<Element>& piles, int id) {
    auto pile = std::ranges::find(piles, id, &Element::_id);
    // The count starts at 0 for the caller to add to. The reference is good only until another
    // pile is begun, as that may move the whole vector.
    return pile != piles.end() ? *pile : piles.emplace_back(id, 0);
}

double secondsAway() {
    return GameTimer::Instance().CurrentTime() - LocalUserInfo::Instance()->User.offlineTreasureTime;
}

} // namespace

// While the player watches

void TreasureDrops::RestartTreasureTerm() { _timeIntervalForTreasure = clocks().game(); }

// Nothing is found at environment level 0. The skill shortens the term by division: 60 seconds
// with a factor of 1.5 become 40. Once the term is over each call rolls, so asking more often
// finds sooner.
bool TreasureDrops::CanFindTreasure() const {
    if (BaseCampController::Instance()->EnvLevel() == 0) return false;
    float term = dropRules().material_drop_term_by_online / skillFactor(Reduce_Material_Drop_Term);
    if (clocks().game() - _timeIntervalForTreasure < term) return false;
    return happens(dropRules().material_drop_rate_by_online * skillFactor(Increase_Material_Drop_Rate));
}

MaterialElement TreasureDrops::GetMaterialElementByTreasure(int id) {
    // The term begins anew even when nobody asked CanFindTreasure, so a find given directly also
    // delays the next one.
    RestartTreasureTerm();
    CSVDataManager& tables = CSVDataManager::Instance();
    // An id other than ANY must be in the table, as the row is used unchecked.
    return drawAmount(*(id == ANY ? tables.GetRandomMaterialData(true) : tables.GetMaterialData(id)));
}

RecipeElement TreasureDrops::GetRecipeElementByTreasure(int id) {
    RestartTreasureTerm();
    CSVDataManager& tables = CSVDataManager::Instance();
    return {(id == ANY ? tables.GetRandomRecipeData(true) : tables.GetDecoRecipeData(id))->id, 1};
}

std::optional<MaterialElement> TreasureDrops::GetTreasureMaterialInOnline(int id) {
    return CanFindTreasure() ? std::optional(GetMaterialElementByTreasure(id)) : std::nullopt;
}
std::optional<RecipeElement> TreasureDrops::GetTreasureRecipeInOnline(int id) {
    return CanFindTreasure() ? std::optional(GetRecipeElementByTreasure(id)) : std::nullopt;
}

// While the player is away

bool TreasureDrops::GetTreasureInOffline() {
    // The window opens only for a roll that found something; the finds then wait in the lists and
    // are not yet owned.
    bool isFound = RollOfflineTreasure();
    if (isFound) OpenOfflineTreasureUI();
    return isFound;
}

void TreasureDrops::OpenOfflineTreasureUI() { UIManager::Instance().Show(E_UIType::TreasureUI); }

int TreasureDrops::OfflineDraws() {
    // The time away counts only once the clock agrees with the server's, and only after the lesson
    // about the box is done or the tutorial is skipped.
    if (!GameTimer::Instance().IsSyncTimeServer()) return 0;
    const int lesson = DefsValue::TutorialValue::TUTORIAL_OPEN_TREASURE_BOX_END_ID;
    if (!LocalUserInfo::Instance()->IsClearedTutorial(lesson) && !Main::Instance().isTutorialSkip) return 0;
    double away = std::min(secondsAway(), CSVDataManager::Instance().GetOffLineRewardMaxTime());
    float term = dropRules().material_drop_term_by_offline / skillFactor(Reduce_Material_Drop_Term);
    // Rounded down: 7200 seconds away, with a term of 600 and a factor of 1.25, give 7200 / 480 =
    // 15 draws, and one second less gives 14. Time beyond the maximum adds none.
    return int(away / term);
}

bool TreasureDrops::RollOfflineTreasure() {
    // Without this a second roll would add to the finds of the first.
    ResetOffElements();
    const int draws = OfflineDraws();
    for (int draw = 0; draw < draws; draw++) RollOnce();
    if (draws > 0) LocalUserInfo::Instance()->SaveLocalUserData();
    return !_offMaterialElements.empty() || !_offNewRecipeElements.empty() || !_offExistingRecipeElements.empty();
}

void TreasureDrops::RollOnce() {
    CSVDataManager& tables = CSVDataManager::Instance();
    // This rate is that of finding nothing.
    float luck = skillFactor(Increase_Material_Drop_Rate) + skillFactor(Increase_Offline_Treasure_Drop_Rate) - 1;
    // Both factors are 1 without a bonus, and the - 1 lets only the bonuses add up: 1.2 and 1.3
    // make 1.5. Luck stretches the die, so a rate of 0.4 means nothing in 40% of the draws at luck
    // 1, and in 20% at luck 2.
    if (dropRules().material_drop_rate_by_offline >= dice().range(0.f, 1.f) * luck) return;

    // While recipes are closed the draw goes on to a material. Once it is to be a recipe and the
    // table offers none, the draw is spent.
    if (happens(dropRules().treasure_recipe_drop_rate_by_offline) && DecoObjectController::Instance()->IsCustomOpen()) {
        auto recipe = tables.GetRandomRecipeData(false);
        if (!recipe) return;
        // The inventory doesn't change during a roll, so a new recipe drawn twice is still new the
        // second time. Its count is set to 1 and not raised, while known ones are counted.
        if (InventoryController::Instance()->IsHaveItem(recipe->id))
            pileOf(_offExistingRecipeElements, recipe->id)._count++;
        else
            pileOf(_offNewRecipeElements, recipe->id)._count = 1;
    } else if (auto material = tables.GetRandomMaterialData(false)) {
        // Only the amount is kept; a doubled draw is already in it, and the pile isn't marked as
        // double.
        pileOf(_offMaterialElements, material->id)._count += drawAmount(*material).Count();
    }
}

void TreasureDrops::GetOffElements() {
    InventoryController& inventory = *InventoryController::Instance();
    Vec3 middle = UIManager::Instance().OriginHalfScreen();
    // Has to come before the time is reset below, or the log would tell of no time away. It gets
    // the whole time, without the cap that OfflineDraws applies.
    _SendOfflineItemLog(int(secondsAway()));
    for (const MaterialElement& material : _offMaterialElements)
        inventory.AddMaterialItem(material.Id(), material.Count(), true);
    // New and known recipes take the same path into the inventory.
    for (const auto* recipes : {&_offNewRecipeElements, &_offExistingRecipeElements})
        for (const RecipeElement& recipe : *recipes)
            inventory.AddRecipeItem(recipe.Id(), recipe.Count(), middle, true, false);

    LocalUserInfo& player = *LocalUserInfo::Instance();
    // The next time away begins now, and what was left of an unfinished term is dropped. The lists
    // stay filled until ResetOffElements or the next roll.
    player.User.offlineTreasureTime = GameTimer::Instance().CurrentTime();
    player.SaveLocalUserData();
}

void TreasureDrops::ResetOffElements() {
    _offMaterialElements.clear();
    _offNewRecipeElements.clear();
    _offExistingRecipeElements.clear();
}

void TreasureDrops::_SendOfflineItemLog(int passedTime) {
    using DefsValue::E_RewardType;
    // One key for all entries of this call, so they can be told to belong together.
    std::string seqKey = Pebblestone::Util::GetRandomStringKey(5);
    auto log = [&](E_RewardType type, int id, const auto& amount) {
        InventoryController::Instance()->SendGetItemLog(
            E_GetItemRoute::OfflineItem, type, id, amount,
            {{.priceType = E_GetItemPrice::OfflineTime, .priceCountStr = std::to_string(passedTime)}}, seqKey);
    };
    for (const MaterialElement& found : _offMaterialElements) log(E_RewardType::Item, found.Id(), found.Count());
    for (const RecipeElement& found : _offNewRecipeElements) log(E_RewardType::Recipe, found.Id(), found.Count());
    // Known recipes are logged as the gold they are worth, not as recipes.
    for (const RecipeElement& found : _offExistingRecipeElements)
        log(E_RewardType::Gold, 0, found.DuplicateGold(found.Count()));
}
