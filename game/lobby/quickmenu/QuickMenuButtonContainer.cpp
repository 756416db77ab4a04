/*
 * Keeps the row of shortcuts in step with the messages that add and remove them. A button is known
 * by type and id together; a new one is dressed, sorted into the row and then opened. Removed
 * buttons are closed and kept as spares for the next request.
 */
#include "game/lobby/quickmenu/QuickMenuButtonContainer.h"

#include "game/data/Enumerations.h"

COMPONENT(QuickMenuButtonContainer)

bool QuickMenuButtonContainer::IsCanShowQuickMenuButton(DefsValue::E_QuickMenuType type) {
    using enum DefsValue::E_QuickMenuType;
    return type == MoneyRewardGiftGold || type == HeartBoostingAds || type == PhotoMission || type == HappyLevelAlarm ||
           type == TokenEventBuffAds;
}

void QuickMenuButtonContainer::Init() {
    _originQuick->object().hide();
    _messages.Listen(this, &QuickMenuButtonContainer::_OnAdd);
    _messages.Listen(this, &QuickMenuButtonContainer::_OnRemove);
}

auto QuickMenuButtonContainer::_Find(DefsValue::E_QuickMenuType type, int id) -> Buttons::iterator {
    return std::ranges::find_if(_listActiveQuickButton, [&](const Ref<QuickMenuButton>& button) {
        return button->QuickMenuType() == type && button->QuickId() == id;
    });
}

Ref<QuickMenuButton> QuickMenuButtonContainer::_TakeSpare() {
    // The hidden template is copied only when no spare is left, and never enters the row itself.
    if (_listDeactiveQuickButton.empty()) return _originQuick->object().copy(&object()).get<QuickMenuButton>();
    Ref<QuickMenuButton> spare = _listDeactiveQuickButton.front();
    _listDeactiveQuickButton.erase(_listDeactiveQuickButton.begin());
    return spare;
}

void QuickMenuButtonContainer::_OnAdd(const Message::QuickMenuAdd& message) {
    if (!IsCanShowQuickMenuButton(message.QuickMenuType)) return;
    if (auto shown = _Find(message.QuickMenuType, message.QuickId); shown != _listActiveQuickButton.end()) {
        // A repeated request never makes a second button; it changes the first only if it asks for
        // that.
        if (message.UpdateData) (*shown)->SetData(message);
        return;
    }
    // Holds its own reference, since _Sort moves the entries of the list.
    Ref<QuickMenuButton> button = _listActiveQuickButton.emplace_back(_TakeSpare());
    // Must precede _Sort, which goes by type: a spare still bears its former one.
    button->SetData(message);
    _Sort();
    button->Open();
}

void QuickMenuButtonContainer::_OnRemove(const Message::QuickMenuRemove& message) {
    auto shown = _Find(message.QuickMenuType, message.QuickId);
    if (shown == _listActiveQuickButton.end()) return;
    // Handed to the spares before the erase, which ends the use of this iterator.
    _listDeactiveQuickButton.emplace_back(*shown)->Close();
    _listActiveQuickButton.erase(shown);
    _Sort();
}

void QuickMenuButtonContainer::_Sort() {
    // Stable, so buttons of one type keep the order in which they came.
    std::ranges::stable_sort(_listActiveQuickButton, {}, &QuickMenuButton::QuickMenuType);
    int place = 0;
    for (const Ref<QuickMenuButton>& button : _listActiveQuickButton) {
        button->object().moveToFront();
        // With 5 slots and 7 buttons, places 0 to 4 are shown and 5 and 6 hidden; a removal sorts
        // again and brings the sixth into view.
        button->object().setShown(place++ < _slotCount);
    }
}
