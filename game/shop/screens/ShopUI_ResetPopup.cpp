/*
 * Sells a restock of the random box pools of one category. The table in restockingOf ties each
 * category to its question, log token, price and refill method, so the other methods need no cases
 * of their own. Init must run before OnClickConfirm, since it stores the category that is paid for
 * and refilled.
 */
#include "game/shop/screens/ShopUI_ResetPopup.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/ShopData.h"
#include "game/framework/localization/LocalFont.h"
#include "game/platform/LogManager.h"
#include "game/rewards/Price.h"
#include "game/rewards/screens/PayButton.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/SavedRandomBoxes.h"
#include "game/ui/popups/CommonShowHideUI.h"

COMPONENT(ShopUI_ResetPopup)

namespace {
struct Restocking {
    const char *question, *token;
    // A pointer to the member, not the price itself: PriceOf reads the current constants through
    // it each time.
    int CSVData::ConstantData::*price;
    void (SavedRandomBoxes::*refill)(int poolId, bool doSave);
};
} // namespace

static const Restocking& restockingOf(ShopCategoryType category) {
    using namespace DefsValue::LogToken;
    using Constants = CSVData::ConstantData;
    static const std::map<ShopCategoryType, Restocking> all{
        {ShopCategoryType::RandomAccBox,
         {"local_shop_randombox_acc_desc", SHOP_RANDOMBOX_ACC_RUBY_RESET, &Constants::reset_random_acc_ruby_price,
          &SavedRandomBoxes::ResetShopRandomBoxAccPool}},
        {ShopCategoryType::RandomDecoBox,
         {"local_shop_randombox_deco_desc", SHOP_RANDOMBOX_DECO_RUBY_RESET, &Constants::reset_random_deco_ruby_price,
          &SavedRandomBoxes::ResetShopRandomBoxDecoPool}},
        {ShopCategoryType::RandomRecipeBox,
         {"local_shop_randombox_recipe_desc", SHOP_RANDOMBOX_RECIPE_RUBY_RESET,
          &Constants::reset_random_recipe_ruby_price, &SavedRandomBoxes::ResetShopRandomBoxRecipePool}}};
    // Throws for a category outside the table. A new kind of box needs an entry here before its
    // price can be asked for.
    return all.at(category);
}

Price ShopUI_ResetPopup::PriceOf(ShopCategoryType category) {
    return {DefsValue::E_MoneyType::Ruby, CSVDataManager::Instance().constantData().*restockingOf(category).price};
}

void ShopUI_ResetPopup::Init(ShopCategoryType category) {
    _shopCategoryType = category;
    _detailTxt->show(restockingOf(category).question);
    confirmBtn->show(PriceOf(category));
    get<CommonShowHideUI>()->Open();
}

void ShopUI_ResetPopup::OnClickConfirm() {
    CommonShowHideUI& popup = *get<CommonShowHideUI>();
    // The order matters: a popup that is no longer open takes no money, and nothing is refilled
    // unless the payment went through.
    if (!popup.IsOpen() || !pay(PriceOf(_shopCategoryType))) return;
    const Restocking& restocking = restockingOf(_shopCategoryType);
    LogManager::SimpleEvent(restocking.token);
    SavedRandomBoxes& boxes = *LocalUserInfo::Instance();
    // Each row names its pool by its product group. The refills are told not to save, and one save
    // after the loop covers them together.
    for (auto* row : CSVDataManager::Instance().GetShopData(_shopCategoryType))
        (boxes.*restocking.refill)(row->ProductGroupId(), false);
    boxes.SaveShopRandomBoxData();
    popup.Close();
}
