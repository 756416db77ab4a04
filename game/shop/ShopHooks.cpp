/*
 * Defines members of three other classes that depend on the shop or on the areas opened so far.
 * The table query picks the unlock rows that an event fulfils, and the ruby check decides whether
 * a purchase counts as the first. The last one tells the player that a currency has run short and
 * leads to the shop tab that sells it. They share no state and can be called in any order.
 */
#include "game/data/CSVDataManager.h"
#include "game/data/Table.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/PackageUnlockData.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/shop/ShopManager.h"
#include "game/state/ShopSales.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"

// Where tables, the saved state and the screens ask the shop.

CSVData::Rows<CSVData::PackageUnlockData> CSVDataManager::GetPackageUnlockDatas(PackageUnlockType type, int value) {
    auto isOpen = [](int areaId) { return TravelAreaController::Instance()->IsOpenedTravelArea(areaId); };
    // AreaOpen ignores the value passed in and goes by the areas as they stand now, while the
    // other types need an exact match.
    return table<CSVData::PackageUnlockData>().where([&](auto& row) {
        if (row.condition_type != type) return false;
        if (type != PackageUnlockType::AreaOpen) return row.condition_value == value;
        // condition_value2 closes the window again. With 3 and 5 the row fits while area 3 is open
        // and area 5 is not, and with 3 and 0 it fits for good once area 3 is open.
        return isOpen(row.condition_value) && (row.condition_value2 <= 0 || !isOpen(row.condition_value2));
    });
}

bool ShopSales::IsFirstPerchaseRuby(int id) const {
    auto shop = ShopManager::Instance();
    bool isRubyEvent = shop && shop->GetRubyEventRemainTime() > 0;
    // While the ruby event runs, ids other than 1 count as first purchases whatever was bought
    // before. Id 1 goes by the player's record even then. With no record loaded, the answer is
    // true for every id.
    return (id != 1 && isRubyEvent) || !_userUpdateInfo || !_userUpdateInfo->IsPurchasedBefore(id);
}

void UIManager::OpenNotEnoughCashShop(DefsValue::E_MoneyType moneyType, E_UIType closeUI, E_UIType fromUI) {
    struct Offer {
        const char *money, *message;
        ItemShopTabType tab;
        ShopCategoryType category;
    };
    static const std::map<DefsValue::E_MoneyType, Offer> offers{
        {DefsValue::E_MoneyType::Ruby,
         {"local_currency", "local_warning_need_item", ItemShopTabType::Ruby, ShopCategoryType::Currency}},
        {DefsValue::E_MoneyType::Dia,
         {"local_dia", "local_warning_need_item", ItemShopTabType::Ruby, ShopCategoryType::Currency}},
        {DefsValue::E_MoneyType::RainbowCoin,
         {"local_rainbowcoin", "local_deco_lack_material", ItemShopTabType::Item, ShopCategoryType::RainbowCoin}}};
    auto found = offers.find(moneyType);
    // A currency without an offer shows no popup at all, so a new one needs its entry above.
    if (found == offers.end()) return;
    const Offer& offer = found->second;
    auto& texts = Localization::Instance();
    std::string desc = texts.GetLocalTextFormat(offer.message, {texts.GetLocalText(offer.money)}) + "\n" +
                       texts.GetLocalText("local_warning_connect_shop");
    // Both lambdas run after this function has returned, hence the copies of offer and fromUI.
    auto openShop = [offer, fromUI] { ShopManager::Instance()->OpenShopUI(offer.tab, offer.category, fromUI); };
    auto goToShop = [this, closeUI, openShop] {
        // This screen is hidden rather than closed, and the shop opens at once on top of that.
        // Other screens are closed if they are there, and the shop waits for CallAfterFrame.
        if (closeUI == E_UIType::PersonalPuzzleEventUI) {
            HideUI(closeUI, true);
            return openShop();
        }
        if (GetUI(closeUI)) Close(closeUI);
        GamePlayManager::Instance()->CallAfterFrame(Callback<void()>(openShop));
    };
    Show(E_UIType::CommonPopUpUI, UI::UIParamCommonData{.titleStr = texts.GetLocalText("local_common_direct_go_shop"),
                                                        .descStr = desc,
                                                        .buttonType = CommonPopupButtonType::TwoButtonType1,
                                                        .confirmStr = texts.GetLocalText("local_common_direct_go_shop"),
                                                        .cancelStr = texts.GetLocalText("local_common_cancel"),
                                                        .onConfirmAction = Callback<void()>(goToShop),
                                                        .titleIconSprite = DefsFunc::GetMoneyIcon(moneyType)});
}
