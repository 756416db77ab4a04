/*
 * Tells the player that a currency has run short and offers the way to the shop tab that sells it.
 * The currency picks the texts and the target from a fixed table. On confirmation the screen named
 * by closeUI is closed, and the shop opens after the frame.
 */
#include "game/shop/ShopManager.h"

#include "game/data/rules/Icons.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"

void ShopManager::OpenNotEnoughCashShop(DefsValue::E_MoneyType moneyType, E_UIType closeUI, E_UIType fromUI) {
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
    // Currencies outside the table end here without a popup.
    if (found == offers.end()) return;
    const Offer& offer = found->second;
    // The phrases nest: for Ruby, local_currency fills the gap in local_warning_need_item, and the
    // outer pattern puts local_warning_connect_shop on a line below it.
    const Phrase desc =
        Phrase::plain("{0}\n{1}", Phrase(offer.message, Phrase(offer.money)), Phrase("local_warning_connect_shop"));
    // Runs long after this call has ended, so it copies what it needs and asks for the manager
    // afresh.
    auto openShop = [offer, fromUI] { Instance()->OpenShopUI(offer.tab, offer.category, fromUI); };
    auto goToShop = [closeUI, openShop] {
        UIManager& screens = UIManager::Instance();
        if (screens.GetUI(closeUI)) screens.Close(closeUI);
        // The shop is put off even if there was no screen to close, so it opens the same way in
        // both cases.
        GamePlayManager::Instance()->CallAfterFrame(Callback<void()>(openShop));
    };
    UIManager::Instance().Show(E_UIType::CommonPopUpUI,
                               UI::UIParamCommonData{.titleStr = "local_common_direct_go_shop",
                                                     .descStr = desc,
                                                     .buttonType = CommonPopupButtonType::TwoButtonType1,
                                                     .onConfirmAction = Callback<void()>(goToShop),
                                                     .titleIconSprite = DefsFunc::GetMoneyIcon(moneyType)});
}
