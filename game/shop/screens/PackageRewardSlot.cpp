/*
 * Fills the slots that show what a package holds. ShowAll splits the products into loose ones,
 * with a slot each, and packed ones, which share a last slot. Each Init works out an icon and a
 * text for its kind of content and passes them to _Show, which sets every part that the kinds have
 * in common.
 */
#include "game/shop/screens/PackageRewardSlot.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/data/CSVDataManager.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/BGMData.h"
#include "game/data/tables/ShopOneDayPackageData.h"
#include "game/data/tables/ShopProductData.h"
#include "game/data/tables/ShopProductPackData.h"
#include "game/data/tables/SkillLevelData.h"
#include "game/framework/NumericalFormatter.h"
#include "game/framework/Util.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/localization/Phrase.h"
#include "game/rewards/Rewards.h"
#include "game/shop/Shop.h"
#include "game/ui/widgets/DecoGradeUI.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(PackageRewardSlot)

using CSVData::ShopProductData;

// The text depends on the kind, as a plain count would say little about a skin, a skill or a tune.
// A skill or tune that is not in the tables falls back to ×1.
static Phrase amountInPackage(const ShopProductData& product) {
    switch (product.product_type) {
    case E_ShopProductType::Traveler: return "local_traveler_vip";
    case E_ShopProductType::Talent: return Phrase::plain("+{0}", product.amount);
    case E_ShopProductType::WhaleSkin: return "local_shop_package_new_skin";
    case E_ShopProductType::Skill:
        // For a skill, `amount` is the id to look up, and the effect shown is that of level 1.
        if (auto level = CSVDataManager::Instance().GetSkillLevelData(product.amount, 1))
            return Phrase::plain("+{0}", Phrase::percent(level->effect_value, 0));
        return Phrase::plain("×1");
    case E_ShopProductType::BGM:
        if (auto tune = CSVDataManager::Instance().GetBGMData(product.product_id))
            return Phrase::plain(Pebblestone::Util::SetAddreviationStr(tune->name, 5));
        return Phrase::plain("×1");
    default: return Phrase::plain("×{0}", product.amount);
    }
}

// Sets the grade, the button and the list anew each time, so a slot that is filled again keeps
// nothing from before. Only a pack can be tapped, and its list starts closed.
void PackageRewardSlot::_Show(Asset<Sprite> icon, const Phrase& amount, int grade, bool isPack) {
    normalIcon->setSprite(icon);
    amountText->showPhrase(amount);
    decoGradeUI->object().setShown(grade > 0);
    if (grade > 0) decoGradeUI->SetGrade(grade);
    get<Button>()->setInteractable(isPack);
    packListPop->hide();
}

void PackageRewardSlot::Init(const ShopProductData& product) {
    _Show(product.Icon(), amountInPackage(product),
          DefsFunc::GradeOf(DefsFunc::ChangeRewardType(product.product_type), product.product_id));
}

// The list must not be empty, since its first product supplies the pack id and the spare icon. The
// number shown counts products, not their amounts.
void PackageRewardSlot::Init(const CSVData::Rows<ShopProductData>& packList) {
    auto pack = CSVDataManager::Instance().GeShopProductPackData(packList.front()->item_pack_id);
    _Show(pack ? pack->Icon() : packList.front()->Icon(), Phrase::plain("×{0}", packList.size()), 0, true);
    showSlots(*packIcon, int(packList.size()),
              [&](Object& icon, int i) { icon.get<Image>()->setSprite(packList[size_t(i)]->Icon()); });
}

void PackageRewardSlot::Init(const CSVData::ShopOneDayPackageData& gift) {
    _Show(DefsFunc::GetRewardIcon(gift.reward_type, gift.reward_id), Phrase::plain("×{0}", gift.reward_count));
}

void PackageRewardSlot::OnClickPack() { packListPop->setShown(!packListPop->shown()); }

void PackageRewardSlot::ShowAll(Object& first, const CSVData::Rows<ShopProductData>& products) {
    CSVData::Rows<ShopProductData> loose, packed;
    for (ShopProductData* product : products) (product->item_pack_id > 0 ? packed : loose).push_back(product);
    // The packed products add one slot, or none if there are none. With pack ids 0, 0, 4 and 4
    // there are three slots: two loose products, then index 2 for the pack of two.
    showSlots(first, int(loose.size()) + !packed.empty(), [&](Object& slot, int i) {
        size_t(i) < loose.size() ? slot.get<PackageRewardSlot>()->Init(*loose[size_t(i)])
                                 : slot.get<PackageRewardSlot>()->Init(packed);
    });
}
