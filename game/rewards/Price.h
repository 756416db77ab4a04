#pragma once

#include "engine/math/BigInteger.h"
#include "game/Engine.h"
#include "game/data/Enumerations.h"
#include "game/state/records/ItemRecords.h"

/// What something costs: money, items, or both.
struct Price {
    DefsValue::E_MoneyType moneyType = DefsValue::E_MoneyType::Free;
    BigInteger amount;
    int itemId = 0, itemCount = 0;

    static Price ofItem(int id, int count) { return {.itemId = id, .itemCount = count}; }
    bool takesMoney() const { return moneyType != DefsValue::E_MoneyType::Free; }
    bool takesItems() const { return itemCount != 0; }
    /// The price as the item log lists it.
    std::vector<DataObject::LogUseItemData> logged() const;
};

/// Whether the player has it. Never for one below nothing, nor for ads or real money, which are paid elsewhere.
bool canPay(const Price& price);
/// Takes all of it, or nothing.
[[nodiscard]] bool pay(const Price& price);

/// A player who can't reads what is missing.
[[nodiscard]] bool canPayOrTell(const Price& price);
/// The same, but who lacks what the shop sells is offered to go there. `closeUI` closes on the way, which leads back to
/// `fromUI`.
[[nodiscard]] bool canPayOrOffer(const Price& price, E_UIType closeUI = E_UIType::MAX,
                                 E_UIType fromUI = E_UIType::MenuUI);
[[nodiscard]] bool payOrOffer(const Price& price, E_UIType closeUI = E_UIType::MAX, E_UIType fromUI = E_UIType::MenuUI);
