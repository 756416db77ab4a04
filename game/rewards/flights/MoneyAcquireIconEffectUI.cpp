/*
 * Shows won money as icons that fly to its counter, with a text of the sum where they start. A
 * message is split into shares, one per icon, and each slot gets its share along with the way. The
 * target is a counter on the current screen, else the one in the top bar, else this layer's own
 * position. Two pools hold icons and texts, and Execute drives both.
 */
#include "game/rewards/flights/MoneyAcquireIconEffectUI.h"

#include "game/events/EventController.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/lobby/MenuUI.h"
#include "game/rewards/flights/MoneyAcquireIconSlot.h"
#include "game/rewards/flights/MoneyAcquireTextSlot.h"
#include "game/rewards/screens/MoneyDisplay.h"
#include "game/ui/UIManager.h"

COMPONENT(MoneyAcquireIconEffectUI)

using DefsValue::E_MoneyType;

static Ref<Object> eventMaterialCounter() {
    auto events = EventController::Instance();
    return events && events->_connectedEventUI ? &events->_connectedEventUI->eventMoneyTxt->object() : nullptr;
}

static Ref<Object> firstEventButton() {
    Ref<MenuUI> lobby = UIManager::Instance().menuUI;
    return lobby && !lobby->eventBtnObj.empty() ? lobby->eventBtnObj.front() : nullptr;
}

void MoneyAcquireIconEffectUI::Init() {
    _JoinGameLoop();
    _messages.Listen(this, &MoneyAcquireIconEffectUI::OnMoneyAcquireIconEffect);
}

void MoneyAcquireIconEffectUI::Execute(float fElapsed) {
    _objectPool->Execute(fElapsed);
    _objectTextPool->Execute(fElapsed);
}

std::vector<BigInteger> MoneyAcquireIconEffectUI::SharesOf(const BigInteger& value, int effectCount) {
    if (value <= 0) return {};
    // At least one icon, and no more than there are units, so no share is zero. The minimum is
    // taken as BigInteger, since a large value might not fit an int.
    int count = std::min(BigInteger(std::max(effectCount, 1)), value).toInt();
    std::vector<BigInteger> shares(size_t(count), value / count);
    // The last icon carries the remainder, so the shares add up: 17 in 5 icons gives 3, 3, 3, 3
    // and 5.
    shares.back() += value % count;
    return shares;
}

/// That of a screen which hides the top bar, such as an event.
static Ref<Object> counterOnScreen(E_MoneyType moneyType) {
    auto displays = UIManager::Instance().object().findAll<MoneyDisplay>(Hidden::Skip);
    // Searched from the back, so of several matching displays the last one found wins.
    auto last = std::ranges::find(displays.rbegin(), displays.rend(), moneyType, &MoneyDisplay::moneyType);
    return last == displays.rend() ? nullptr : &(*last)->object();
}

Ref<Object> MoneyAcquireIconEffectUI::_TargetOf(E_MoneyType moneyType) const {
    if (Ref<Object> counter = counterOnScreen(moneyType)) return counter;
    switch (moneyType) {
    case E_MoneyType::Gold: return _goldTrans;
    case E_MoneyType::Heart: return _heartTrans;
    case E_MoneyType::Ruby: return _rubyTrans;
    case E_MoneyType::Ticket: return _ticketTrans;
    case E_MoneyType::Dia: return _diaTrans;
    case E_MoneyType::EventMaterial: return eventMaterialCounter();
    case E_MoneyType::Token: return firstEventButton();
    default: return nullptr;
    }
}

void MoneyAcquireIconEffectUI::OnMoneyAcquireIconEffect(const Message::MoneyAcquireIconEffect& effect) {
    auto shares = SharesOf(effect.value, effect.effectCount);
    Ref<Object> target = _TargetOf(effect.moneyType);
    // Event material without a counter is dropped, while other money still flies to the middle.
    if (shares.empty() || (!target && effect.moneyType == E_MoneyType::EventMaterial)) return;
    // The first to get this far claims the message and later ones leave it alone. The claim comes
    // after the checks above, so a layer that can't show the money doesn't take it.
    if (std::exchange(effect.isFlying, true)) return;

    Ref<Object> above = UIManager::Instance().flightLayer;
    Vec3 start = startOf(effect, *this), end = (target ? target->transform() : transform()).position();
    for (size_t i = 0; i < shares.size(); i++)
        _objectPool->GetObject<MoneyAcquireIconSlot>(above).Init(effect.moneyType, start, end, shares[i], int(i),
                                                                 effect.param);
    if (effect.isEmptyText) return;
    // Sought before the new text leaves its pool, so that it isn't measured against itself.
    const Vec3 free = _FreePlace(start);
    _objectTextPool->GetObject<MoneyAcquireTextSlot>(above).Init(effect.moneyType, effect.value, free, effect.param);
}

Vec3 MoneyAcquireIconEffectUI::_FreePlace(Vec3 pixel) const {
    // The height of a text line, 48 local units, as it measures on the screen at the current
    // scale.
    const float line = transform().toWorld({0, 48, 0}).y - transform().position().y;
    for (const Ref<IPoolObject>& amount : _objectTextPool->GetActiveList()) {
        const Vec3 way = amount->object().children().front()->transform().position() - pixel; // it has risen since
        // A text that is too close pushes the new one to a line below it: with a line of 48 and a
        // text 10 above, the place moves by 10 - 48 = -38.
        if (std::abs(way.x) < 2 * line && std::abs(way.y) < line) pixel.y += way.y - line;
    }
    return pixel;
}
