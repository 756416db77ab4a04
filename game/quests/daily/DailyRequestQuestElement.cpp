/*
 * Holds one need of a traveler's request, which is an item, a decoration or an amount of gold or
 * hearts, and measures it against what the player owns. Both constructors settle the kind and
 * amount first and end in _Listen, which picks the message to follow by kind. A change runs
 * onUpdate, where the owning slot hangs its check. Payment goes through RemoveQuestConditionItem,
 * which ends in Remove and leaves a blank need of type None.
 */
#include "game/quests/daily/DailyRequestQuestElement.h"

#include "game/data/CSVDataManager.h"
#include "game/data/Draw.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/TravelerQuestConditionData.h"
#include "game/deco/DecoObjectController.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/NumericalFormatter.h"
#include "game/items/InventoryController.h"
#include "game/quests/daily/DailyRequestQuestController.h"
#include "game/state/DecoDataInfo.h"

using Need = E_TravelerQuestType;

DailyRequestQuestElement::DailyRequestQuestElement(int slotId, Need type, int id, int amount)
    : _slotId(slotId)
    , _questType(type)
    , _need_item_id(id)
    , _need_item_amount(amount) {
    // For money the amount is a multiple of production: 600 at 50 gold a second asks for 30000
    // gold.
    if (IsMoney()) _need_money_amount = _Production() * amount;
    // Here id is a decoration type and amount a grade. The drawn decoration's own id replaces the
    // type, and a single piece is asked for.
    if (type == Need::RandomDeco) {
        auto deco =
            drawEvenly(CSVDataManager::Instance().GetDecoObjectDatasInGachaByTypeAndGrade(DecoObjectType(id), amount));
        _need_item_id = deco ? deco->id : 0;
        _need_item_amount = 1;
        // The type is None after this, so _Listen below follows nothing.
        if (!deco) Remove();
    }
    _Listen();
}

DailyRequestQuestElement::DailyRequestQuestElement(int slotId, const CSVData::TravelerQuestConditionData& row,
                                                   const DataObject::LocalDailyRequestQuestCondtionData& saved)
    : _slotId(slotId)
    , _questType(Need(saved.ConditionType))
    , _need_item_id(saved.ConditionId) {
    // Text that can't be parsed counts as 0. Money is then reckoned anew from production, and an
    // item or decoration count is raised to 1.
    BigInteger value = BigInteger::parse(saved.ConditionValue).value_or(0);
    if (IsMoney())
        _need_money_amount = value >= 1 ? value : _Production() * row.need_item_amount_1;
    else if (IsDeco() || _questType == Need::Item)
        _need_item_amount = std::max(value.toInt(), 1);
    else
        Remove();
    _Listen();
}

bool DailyRequestQuestElement::IsDeco() const { return _questType == Need::Deco || _questType == Need::RandomDeco; }
bool DailyRequestQuestElement::IsMoney() const {
    return _questType == Need::GoldScale || _questType == Need::HeartScale;
}

BigInteger DailyRequestQuestElement::_Production() const {
    const MoneyDataController& money = *MoneyDataController::Instance();
    return _questType == Need::GoldScale ? money.GetGoldPerSecond() : money.GetBaseHeartProduct();
}

void DailyRequestQuestElement::_Listen() {
    // Taken before any message can come in, as _OnCountChange compares the new count with this
    // one.
    _count = CurrentItemCount();
    if (IsMoney())
        _messages.Listen(_questType == Need::GoldScale ? eMESSAGE_CODE::UpdateGold : eMESSAGE_CODE::UpdateHeart, this,
                         [this] { onUpdate(); });
    else if (IsDeco())
        _messages.Listen(
            eMESSAGE_CODE::GetDecoObject,
            {this, [this](const IMessage& told) { _OnCountChange(told.as<Message::GetDecoObject>().decoObjectId); }});
    else if (_questType == Need::Item)
        _messages.Listen(eMESSAGE_CODE::InventoryUpdate, {this, [this](const IMessage& told) {
                                                              _OnCountChange(told.as<Message::InventoryUpdate>().mId);
                                                          }});
}

void DailyRequestQuestElement::_OnCountChange(int id) {
    if (id != _need_item_id) return;
    const int before = std::exchange(_count, CurrentItemCount());
    onUpdate();
    // An arrival is told if the count grew and was still short before. With 5 needed, 3 to 4 and 4
    // to 7 are told, while 5 to 6 and 4 to 2 are not.
    if (before < _count && before < _need_item_amount) DailyRequestQuestController::Instance()->onArrival(_slotId);
}

int DailyRequestQuestElement::CurrentItemCount() const {
    if (IsDeco()) return DecoObjectController::Instance()->GetUnbuiltCount(_need_item_id);
    return _questType == Need::Item ? InventoryController::Instance()->GetItemCount(_need_item_id) : 0;
}

BigInteger DailyRequestQuestElement::CurrentMoney() const {
    if (!IsMoney()) return 0;
    const MoneyDataController& money = *MoneyDataController::Instance();
    // The lower of the two totals counts, so a price is met once both have reached it.
    return _questType == Need::GoldScale ? std::min(money.GetTotalGold(), money.GetTotalLocalGold())
                                         : std::min(money.GetTotalHeart(), money.GetTotalLocalHeart());
}

bool DailyRequestQuestElement::IsFillQuestCount() const {
    // After Remove both count and amount are 0, so a blank need passes as met and doesn't hold up
    // the others in its slot.
    return IsMoney() ? CurrentMoney() >= _need_money_amount : CurrentItemCount() >= _need_item_amount;
}

DataObject::LocalDailyRequestQuestCondtionData DailyRequestQuestElement::Saved() const {
    // Money is written as text because it can outgrow an int. A random decoration is saved with
    // its drawn id, so loading doesn't draw again.
    return {int(_questType), _need_item_id,
            IsMoney() ? _need_money_amount.toText() : std::to_string(_need_item_amount)};
}

DataObject::LogUseItemData DailyRequestQuestElement::GetQuestConditionItemInfo() const {
    // A need that has been paid is blank by now, so this has to be asked before
    // RemoveQuestConditionItem.
    if (_questType == Need::None) return {};
    if (!IsMoney())
        return {.priceType = E_GetItemPrice::Item, .priceId = _need_item_id, .priceCount = _need_item_amount};
    return {.priceType = _questType == Need::GoldScale ? E_GetItemPrice::Gold : E_GetItemPrice::Heart,
            .priceId = _need_item_id,
            .priceCountStr = Pebblestone::NumericalFormatter::Format(_need_money_amount)};
}

void DailyRequestQuestElement::RemoveQuestConditionItem() {
    // Listening ends before the taking, or the drop in the count would come back through onUpdate.
    _messages.StopListening();
    // The type turns None at once, but id and amount must last until Remove, as the calls below
    // still use them.
    switch (std::exchange(_questType, Need::None)) {
    case Need::Item: InventoryController::Instance()->RemoveItem(_need_item_id, _need_item_amount); break;
    case Need::Deco:
    case Need::RandomDeco:
        DecoObjectController::Instance()->RemoveObjectWithId(_need_item_id, _need_item_amount);
        DecoDataInfo::Instance()->UpdateDecoInfo();
        break;
    case Need::GoldScale: MoneyDataController::Instance()->UseGold(_need_money_amount, true); break;
    case Need::HeartScale: MoneyDataController::Instance()->UseHeart(_need_money_amount, true); break;
    case Need::None: break;
    }
    Remove();
}

void DailyRequestQuestElement::Remove() {
    _messages.StopListening();
    onUpdate.removeAll();
    _questType = Need::None;
    _need_item_id = _need_item_amount = 0;
    _need_money_amount = 0;
}
