/*
 * Turns what a developer types into changes of money, items and saved data, and keeps a display of
 * the time without touches. Gold, hearts and tokens go through change(), while rubies take the
 * same route with an int; the sign of the amount picks between giving and taking. Text that is no
 * number changes nothing.
 */
#include "game/developer/Cheat.h"

#include "engine/fields/Text.h"
#include "game/camera/TouchManager.h"
#include "game/economy/MoneyDataController.h"
#include "game/items/InventoryController.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(Cheat)

/// None when it is no number, or too large for one.
static std::optional<int> smallNumber(const TextField& input) {
    auto number = BigInteger::parse(input.text());
    // A number that doesn't survive the way through int counts as none, instead of being cut to
    // some other amount.
    return number && *number == number->toInt() ? std::optional(number->toInt()) : std::nullopt;
}

// Member pointers let one body serve three currencies: "-50" calls use with 50, "50" calls add
// with 50, and 0 goes to add.
void Cheat::change(const TextField& input, Change add, Change use) {
    auto amount = BigInteger::parse(input.text());
    Ref<MoneyDataController> money = MoneyDataController::Instance();
    if (!amount || !money) return;
    *amount < 0 ? ((*money).*use)(-*amount, true) : ((*money).*add)(*amount, true);
}

void Cheat::AddMoney() { change(*GoldInput, &MoneyDataController::AddGold, &MoneyDataController::UseGold); }
void Cheat::AddHeart() { change(*HeartInput, &MoneyDataController::AddHeart, &MoneyDataController::UseHeart); }
void Cheat::AddToken() { change(*TokenInput, &MoneyDataController::AddToken, &MoneyDataController::UseToken); }

void Cheat::AddRuby() {
    auto amount = smallNumber(*RubyInput);
    Ref<MoneyDataController> money = MoneyDataController::Instance();
    if (!amount || !money) return;
    *amount < 0 ? money->UseRuby((-BigInteger(*amount)).toInt(), true) : money->AddFreeRuby(*amount, true);
}

void Cheat::AddItem() {
    auto id = smallNumber(*ItemInput);
    Ref<InventoryController> inventory = InventoryController::Instance();
    if (id && inventory) inventory->AddItem(*id, 1, false);
}

void Cheat::CloseArea() { LocalUserInfo::Instance()->DeleteTravelAreaData(); }

void Cheat::DeleteSave() {
    LocalUserInfo::Instance()->DeleteAll();
    DecoDataInfo::Instance()->DeleteAll();
}

/// 12.3, .5, and nothing right after a touch.
void Cheat::onFrame() {
    Ref<TouchManager> touches = TouchManager::Instance();
    if (!touches) return;
    std::string text = toText(std::round(touches->nonTouchTime * 10) / 10);
    // 0.04 was rounded to 0 above, so dropping the zero leaves an empty text.
    NonTouchTime->setText(text[0] == '0' ? text.substr(1) : text);
}
