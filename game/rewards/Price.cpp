/*
 * Checks, takes and logs a Price, which can ask for money, items or both. The ways to ask build on
 * one another: canPay only answers, canPayOrTell adds a toast, and canPayOrOffer opens the shop
 * for money that is sold there. pay repeats canPay before it takes anything, and payOrOffer joins
 * the offer to the payment. What the player owns is read from MoneyDataController, by way of
 * Money.cpp, and from InventoryController.
 */
#include "game/rewards/Price.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/MaterialData.h"
#include "game/framework/NumericalFormatter.h"
#include "game/items/InventoryController.h"
#include "game/rewards/Money.h"
#include "game/shop/ShopManager.h"
#include "game/ui/words/Asking.h"

using DefsValue::E_MoneyType;

static DataObject::LogUseItemData loggedMoney(E_MoneyType moneyType, const BigInteger& amount) {
    // These three can outgrow an int, so they are logged as formatted text; the others are logged
    // as a number.
    auto inShort = [&](E_GetItemPrice type) -> DataObject::LogUseItemData {
        return {.priceType = type, .priceCountStr = Pebblestone::NumericalFormatter::Format(amount)};
    };
    switch (moneyType) {
    case E_MoneyType::Gold: return inShort(E_GetItemPrice::Gold);
    case E_MoneyType::Heart: return inShort(E_GetItemPrice::Heart);
    case E_MoneyType::Token: return inShort(E_GetItemPrice::Token);
    case E_MoneyType::Ruby: return {.priceType = E_GetItemPrice::Ruby, .priceCount = amount.toInt()};
    case E_MoneyType::Dia: return {.priceType = E_GetItemPrice::Dia, .priceCount = amount.toInt()};
    case E_MoneyType::RainbowCoin: return {.priceType = E_GetItemPrice::RainbowCoin, .priceCount = amount.toInt()};
    // Ticket has no case of its own and lands here: its count is logged while priceType keeps its
    // default.
    default: return {.priceCount = amount.toInt()};
    }
}

std::vector<DataObject::LogUseItemData> Price::logged() const {
    std::vector<DataObject::LogUseItemData> lines;
    // A price of both kinds gives two lines, money first; one that costs nothing gives an empty
    // list.
    if (takesMoney()) lines.push_back(loggedMoney(moneyType, amount));
    if (takesItems()) lines.push_back({.priceType = E_GetItemPrice::Item, .priceId = itemId, .priceCount = itemCount});
    return lines;
}

static bool hasMoneyFor(const Price& price) {
    // The sign is checked first, as a total of 0 is at least -5 and a negative price would pass.
    return !price.takesMoney() || (price.amount >= 0 && DefsFunc::IsMoneyValue(price.moneyType, price.amount));
}

static bool hasItemsFor(const Price& price) {
    // A count below zero still takes items, since takesItems only tests for zero, and then fails
    // here.
    return !price.takesItems() ||
           (price.itemCount > 0 && InventoryController::Instance()->GetItemCount(price.itemId) >= price.itemCount);
}

bool canPay(const Price& price) { return hasMoneyFor(price) && hasItemsFor(price); }

bool pay(const Price& price) {
    // Both halves are checked before either is taken: with enough gold but 2 of 3 items, the gold
    // stays.
    if (!canPay(price)) return false;
    // Needs no takesMoney test, since Free falls to the default of UseMoneyValue and spends
    // nothing.
    DefsFunc::UseMoneyValue(price.moneyType, price.amount);
    if (price.takesItems()) InventoryController::Instance()->RemoveItem(price.itemId, price.itemCount);
    return true;
}

static void tellWhatLacks(const Phrase& name) { toast("local_deco_lack_material", name); }

static const char* lackOf(int itemId) {
    if (itemId == DefsValue::ConstantValue::SPECIAL_MATERIAL_ID) return "local_material_empty_desc_special";
    auto material = CSVDataManager::Instance().GetMaterialData(itemId);
    // An item without a row in the material table, or with no online drop rate, gets the general
    // text.
    return material && material->drop_rate_by_online > 0 ? "local_material_lack" : "local_deco_lack_material";
}

static void tellWhichItemLacks(int id) {
    toast(lackOf(id), DefsFunc::GetRewardName(DefsValue::E_RewardType::Item, id));
}

bool canPayOrTell(const Price& price) {
    if (canPay(price)) return true;
    // Missing items go first, whatever the money: who lacks both reads only about the item.
    switch (hasItemsFor(price) ? price.moneyType : E_MoneyType::Material) {
    case E_MoneyType::Material: tellWhichItemLacks(price.itemId); break;
    case E_MoneyType::Gold: tellWhatLacks("local_gold"); break;
    case E_MoneyType::Heart: tellWhatLacks("local_heart"); break;
    case E_MoneyType::Token: tellWhatLacks("local_token"); break;
    case E_MoneyType::Ticket: tellWhatLacks("local_pay_tickets"); break;
    case E_MoneyType::Ruby: tellWhatLacks("local_currency"); break;
    case E_MoneyType::Dia: tellWhatLacks("local_dia"); break;
    case E_MoneyType::RainbowCoin: tellWhatLacks("local_rainbowcoin"); break;
    // Kinds without a text, such as ads, are refused without a toast.
    default: break;
    }
    return false;
}

bool canPayOrOffer(const Price& price, E_UIType closeUI, E_UIType fromUI) {
    const bool isSold = price.moneyType == E_MoneyType::Ruby || price.moneyType == E_MoneyType::Dia ||
                        price.moneyType == E_MoneyType::RainbowCoin;
    // The shop helps only if money is the sole thing missing. Otherwise canPayOrTell names the
    // item or, when the price can be paid, answers true without a toast.
    if (!isSold || !hasItemsFor(price) || canPay(price)) return canPayOrTell(price);
    ShopManager::OpenNotEnoughCashShop(price.moneyType, closeUI, fromUI);
    return false;
}

bool payOrOffer(const Price& price, E_UIType closeUI, E_UIType fromUI) {
    return canPayOrOffer(price, closeUI, fromUI) && pay(price);
}
