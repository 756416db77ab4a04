/*
 * Holds the player's balances, writes them to the save and tells the displays. Each change alters
 * the amount first, then saves and sends messages. For gold and hearts the messages UpdateGold and
 * UpdateHeart come back to this class, where they move the displayed amount towards the real one.
 * The other currencies have a single amount, and their messages only announce that it changed.
 */
#include "game/economy/MoneyDataController.h"

#include "engine/fields/Text.h"
#include "game/framework/MessageSender.h"
#include "game/items/InventoryController.h"
#include "game/quests/QuestController.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(MoneyDataController)

using DefsValue::E_MoneyType;

static MessageSender& sender() { return MessageSender::Instance(); }

/// What a saved text says; what is no number is nothing.
static BigInteger amountOf(const std::string& text) { return BigInteger::parse(text).value_or(0); }

/// Nobody owes the game anything: a debt that was saved is forgiven, in the save too.
static int withoutDebt(std::string& saved) {
    // Two such amounts make 2,000,000,000, which still fits below the int limit of 2,147,483,647.
    constexpr int most = 1'000'000'000; // whatever a spoiled save says, two kinds can be added up
    int amount = amountOf(saved).toInt();
    if (amount >= 0) return std::min(amount, most);
    // This refers to the text inside the user's records. It may belong to either record, so both
    // are saved.
    saved = "0";
    LocalUserInfo::Instance()->SaveLocalUserData();
    LocalUserInfo::Instance()->SaveUserMoneyData();
    return 0;
}

/// Before any display listens, so that each finds the displayed amount up to date.
void MoneyDataController::onCreate() {
    _messages.Listen(this, &MoneyDataController::OnMoneyAcquireIconEffect);
    _messages.Listen(this, &MoneyDataController::OnGoldArrived);
    _messages.Listen(this, &MoneyDataController::OnHeartsArrived);
}

// Nothing is in flight at the start, so the displayed amounts begin equal to the real ones.
void MoneyDataController::Init() {
    DataObject::User& user = LocalUserInfo::Instance()->User;
    DataObject::UserMoney& money = LocalUserInfo::Instance()->UserMoney;
    _gold = _displayGold = amountOf(user.gold);
    _heart = _displayHeart = amountOf(user.heart);
    _token = amountOf(user.token);
    _ticket = amountOf(user.ticket).toInt();
    _rainbowCoin = amountOf(money.rainbowCoin).toInt();
    _freeRuby = withoutDebt(user.freeCash);
    _inappRuby = withoutDebt(user.inappCash);
    _freeDia = withoutDebt(money.freeDia);
    _inappDia = withoutDebt(money.inappDia);
}

/// Money is the player's when it takes off. The counters follow when it arrives.
void MoneyDataController::OnMoneyAcquireIconEffect(const Message::MoneyAcquireIconEffect& effect) {
    // An effect without isUpdateMoney is mere show and credits nothing here. Zero and negative
    // values are ignored as well.
    if (!effect.isUpdateMoney || effect.value <= 0) return;
    switch (effect.moneyType) {
    // With false no UpdateGold is sent from here, so the displayed amount lags until one arrives.
    case E_MoneyType::Gold: return AddGold(effect.value, false);
    case E_MoneyType::Heart: return AddHeart(effect.value, false);
    case E_MoneyType::Ruby: return AddFreeRuby(effect.value.toInt(), false);
    case E_MoneyType::Ticket: return AddTicket(effect.value.toInt(), false);
    case E_MoneyType::Dia: return AddFreeDia(effect.value.toInt(), false);
    case E_MoneyType::Token: return AddToken(effect.value, true); // its icons tell no counter
    default: break;
    }
}

BigInteger MoneyDataController::GetPrice(E_MoneyType moneyType) const {
    switch (moneyType) {
    case E_MoneyType::Gold: return GetTotalGold();
    case E_MoneyType::Heart: return GetTotalHeart();
    case E_MoneyType::Ruby: return GetTotalRuby();
    case E_MoneyType::Ticket: return GetTotalTicket();
    case E_MoneyType::Dia: return GetTotalDia();
    case E_MoneyType::RainbowCoin: return GetRainbowCoin();
    case E_MoneyType::Token: return GetToken();
    // A kind that is not listed counts as nothing owned.
    default: return 0;
    }
}

// Gold, hearts and tokens

void MoneyDataController::saveAmounts() {
    LocalUserInfo::Instance()->SaveLocalMoneyData();
    LocalUserInfo::Instance()->SaveLocalUserData();
}

void MoneyDataController::AddGold(const BigInteger& amount, bool bImmediateUpdate) {
    // Raised before the message, because OnGoldArrived caps the display at this amount. From 100
    // with 50 added, the display may go to 150; with the message first it would be held at 100.
    _gold += amount;
    if (bImmediateUpdate) sender().UpdateGold(amount);
    saveAmounts();
}
void MoneyDataController::UseGold(const BigInteger& amount, bool bImmediateUpdate) {
    // Stops at zero, while the message below still carries the full amount. Spending 50 of 30
    // leaves 0, and OnGoldArrived stops the display at 0 too.
    _gold = std::max(_gold - amount, BigInteger(0));
    if (bImmediateUpdate) sender().UpdateGold(-amount);
    saveAmounts();
}
void MoneyDataController::AddHeart(const BigInteger& amount, bool bImmediateUpdate) {
    _heart += amount;
    if (bImmediateUpdate) sender().UpdateHeart(amount);
    saveAmounts();
}
void MoneyDataController::UseHeart(const BigInteger& amount, bool bImmediateUpdate) {
    // Lowered before the message for the same reason as gold: the display is capped by what is
    // left.
    _heart = std::max(_heart - amount, BigInteger(0));
    if (bImmediateUpdate) sender().UpdateHeart(-amount);
    saveAmounts();
}
void MoneyDataController::AddToken(const BigInteger& amount, bool bImmediateUpdate) {
    // Tokens have no displayed amount of their own, so GetToken counts them from here on, whatever
    // the flag says.
    _token += amount;
    if (bImmediateUpdate) sender().UpdateToken(amount);
    saveAmounts();
}
void MoneyDataController::UseToken(const BigInteger& amount, bool bImmediateUpdate) {
    _token = std::max(_token - amount, BigInteger(0));
    if (bImmediateUpdate) sender().UpdateToken(-amount);
    saveAmounts();
}
// Saves but sends no message, so a display that shows tokens is not told by this call.
void MoneyDataController::ResetToken() {
    _token = 0;
    saveAmounts();
}

void MoneyDataController::OnGoldArrived(const Message::UpdateGold& arrived) {
    // The cap keeps arrivals from passing the real amount. With 150 real and 100 displayed,
    // arrivals of 30 and 40 lead to 130 and then 150, not 170.
    SetDisplayGold(std::max(std::min(_displayGold + arrived.value, _gold), BigInteger(0)));
}
void MoneyDataController::OnHeartsArrived(const Message::UpdateHeart& arrived) {
    SetDisplayHeart(std::max(std::min(_displayHeart + arrived.value, _heart), BigInteger(0)));
}
// Sets the amount as given; the limits are applied by OnGoldArrived. ChangeGold goes out after the
// new amount is in place, so whoever reads it then gets the current one.
void MoneyDataController::SetDisplayGold(const BigInteger& amount) {
    _displayGold = amount;
    sender().ChangeGold();
}
void MoneyDataController::SetDisplayHeart(const BigInteger& amount) {
    _displayHeart = amount;
    sender().ChangeHeart();
}
void MoneyDataController::ForceUpdateRealMoney() {
    // Sends the gap, which is negative when the display is ahead. With 80 real and 100 displayed,
    // the message says -20 and the display lands on 80.
    sender().UpdateGold(_gold - _displayGold);
    sender().UpdateHeart(_heart - _displayHeart);
}

// Rubies and dias

/// Takes the free ones first, and what is missing from the paid ones. A paid part is only written off when it was
/// needed and did not suffice.
static void spend(int amount, int& freePart, int& paidPart) {
    // Below zero, this holds what the free part lacked. With 30 free and 50 paid, spending 40
    // gives -10, so 40 paid remain; spending 100 gives -70, and the paid part stops at 0.
    freePart -= amount;
    if (freePart >= 0) return;
    paidPart = std::max(paidPart + freePart, 0);
    freePart = 0;
}

void MoneyDataController::AddFreeRuby(int amount, bool bImmediateUpdate) {
    _freeRuby += amount;
    rubyChanged(bImmediateUpdate);
}
void MoneyDataController::AddInappRuby(int amount, bool bImmediateUpdate) {
    _inappRuby += amount;
    rubyChanged(bImmediateUpdate);
}
void MoneyDataController::UseRuby(int amount, bool bImmediateUpdate) {
    spend(amount, _freeRuby, _inappRuby);
    rubyChanged(bImmediateUpdate);
}
// Both parts go into the record as text before it is saved, or the old amounts would be written.
// ChangeRuby is sent in any case, UpdateRuby only when the displays should follow at once.
void MoneyDataController::rubyChanged(bool bImmediateUpdate) {
    LocalUserInfo& saved = *LocalUserInfo::Instance();
    saved.User.freeCash = toText(int64_t(_freeRuby));
    saved.User.inappCash = toText(int64_t(_inappRuby));
    saved.SaveLocalUserData();
    sender().ChangeRuby();
    if (bImmediateUpdate) sender().UpdateRuby();
}

void MoneyDataController::AddFreeDia(int amount, bool bImmediateUpdate) {
    _freeDia += amount;
    diaChanged(bImmediateUpdate);
}
void MoneyDataController::AddInappDia(int amount, bool bImmediateUpdate) {
    _inappDia += amount;
    diaChanged(bImmediateUpdate);
}
void MoneyDataController::UseDia(int amount, bool bImmediateUpdate) {
    spend(amount, _freeDia, _inappDia);
    _inappDia = std::max(_inappDia, 0);
    diaChanged(bImmediateUpdate);
}
void MoneyDataController::diaChanged(bool bImmediateUpdate) {
    LocalUserInfo& saved = *LocalUserInfo::Instance();
    // Dias are kept in two records, which must agree, so both get the same text and both are
    // saved. Init reads them back from UserMoney.
    saved.UserMoney.freeDia = saved.User.freeDia = toText(int64_t(_freeDia));
    saved.UserMoney.inappDia = saved.User.inappDia = toText(int64_t(_inappDia));
    saved.SaveUserMoneyData();
    saved.SaveLocalUserData();
    sender().ChangeDia();
    if (bImmediateUpdate) sender().UpdateDia();
}

// Rainbow coins and tickets

void MoneyDataController::AddRainbowCoin(int amount, bool bImmediateUpdate) {
    _rainbowCoin += amount;
    rainbowCoinChanged(bImmediateUpdate);
}
void MoneyDataController::UseRainbowCoin(int amount, bool bImmediateUpdate) {
    _rainbowCoin -= amount;
    rainbowCoinChanged(bImmediateUpdate);
    // The quest is told after the new balance is saved, and only if there is a quest controller.
    if (auto quests = QuestController::Instance())
        quests->UpdateQuest(DefsQuest::E_QuestTermType::UsingRainbowCoin, amount, 0);
}
void MoneyDataController::rainbowCoinChanged(bool bImmediateUpdate) {
    LocalUserInfo& saved = *LocalUserInfo::Instance();
    // Written to both records like dias, with UserMoney again the one that Init reads.
    saved.UserMoney.rainbowCoin = saved.User.rainbowCoin = toText(int64_t(_rainbowCoin));
    saved.SaveUserMoneyData();
    saved.SaveLocalUserData();
    sender().ChangeRainbowCoin();
    if (bImmediateUpdate) sender().UpdateRainbowCoin();
}

void MoneyDataController::AddTicket(int amount, bool bImmediateUpdate) {
    _ticket += amount;
    ticketChanged(bImmediateUpdate);
}
void MoneyDataController::UseTicket(int amount, bool bImmediateUpdate) {
    _ticket -= amount;
    ticketChanged(bImmediateUpdate);
}
void MoneyDataController::ticketChanged(bool bImmediateUpdate) {
    LocalUserInfo& saved = *LocalUserInfo::Instance();
    // Tickets live in the User record alone, so one save is enough.
    saved.User.ticket = toText(int64_t(_ticket));
    saved.SaveLocalUserData();
    sender().ChangeTicket();
    if (bImmediateUpdate) sender().UpdateTicket();
}

// These tickets are items in the inventory, not an amount held here. The item is added before the
// message, and GetVipTicketCount asks the inventory too.
void MoneyDataController::AddVipTicket(int id) {
    InventoryController::Instance()->AddItem(id, 1, false);
    sender().UpdateVipTicket();
}
int MoneyDataController::GetVipTicketCount(int id) const { return InventoryController::Instance()->GetItemCount(id); }
