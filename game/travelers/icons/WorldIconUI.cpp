/*
 * Turns messages into icons in the world. Hearts, tokens and letters are taken from three pools
 * and go back when a later message names the same key. The other kinds have one fixed slot each,
 * picked by type. Pools and fixed slots alike get their time through Execute.
 */
#include "game/travelers/icons/WorldIconUI.h"

#include "game/actors/BaseActor.h"
#include "game/economy/MoneyDataController.h"
#include "game/travelers/TravelerController.h"
#include "game/travelers/icons/WorldIconHeartSlot.h"
#include "game/travelers/icons/WorldIconTokenSlot.h"

COMPONENT(WorldIconUI)

using WorldIcon::E_IconType;

void WorldIconUI::onCreate() {
    _messages.Listen(this, &WorldIconUI::_OnHeartAppear);
    _messages.Listen(this, &WorldIconUI::_OnHeartDisappear);
    _messages.Listen(this, &WorldIconUI::_OnTokenAppear);
    _messages.Listen(this, &WorldIconUI::_OnTokenDisappear);
    _messages.Listen(this, &WorldIconUI::_OnAddIcon);
    _messages.Listen(this, &WorldIconUI::_OnRemoveIcon);
    _messages.Listen(this, &WorldIconUI::_OnAddLetter);
    _messages.Listen(this, &WorldIconUI::_OnRemoveLetter);
}

void WorldIconUI::onStart() {
    _JoinGameLoop();
    // The handlers are registered in onCreate, so a gift that is already due may ask for its icon
    // here. Without a money controller this step is skipped.
    if (auto money = MoneyDataController::Instance(); money && money->giftGold.IsRewardAble())
        money->giftGold.SendAddWorldIconSlot();
}

void WorldIconUI::Execute(float fElapsed) {
    for (const auto& pool : {_heartSlotPool, _tokenSlotPool, _letterRewardSlotPool}) pool->Execute(fElapsed);
    for (const auto& icon : {_goldboxWorldIcon, _offlineBoxWorldIcon, _bannerNoticeWorldIcon, _heartProductWorldIcon})
        icon->Execute(fElapsed);
}

// Gives the first active slot whose getter returns the key, or null. An entry of another class
// fails the cast and is passed over. Key is deduced from the getter and from the argument, so both
// must have exactly the same type.
template <class Slot, class Key> static Ref<Slot> shownWith(UIObjectPool& pool, Key (Slot::*keyOf)() const, Key key) {
    for (const Ref<IPoolObject>& shown : pool.GetActiveList())
        if (auto slot = shown.as<Slot>(); slot && (*slot.*keyOf)() == key) return slot;
    return nullptr;
}

void WorldIconUI::_OnHeartAppear(const Message::TravelHeartAppear& heart) {
    _heartSlotPool->GetObject<WorldIconHeartSlot>(_graphicContainer)
        .Init({{E_IconType::Heart, heart.target}, heart.productId, heart.scale, heart.autoCollect});
}

void WorldIconUI::_OnHeartDisappear(const Message::TravelHeartDisappear& heart) {
    // A heart is known by its product id. A message for one that is no longer shown finds null and
    // does nothing.
    if (auto slot = shownWith(*_heartSlotPool, &WorldIconHeartSlot::ProductId, heart.productId)) slot->ReturnToPool();
}

void WorldIconUI::_OnTokenAppear(const Message::TravelTokenAppear& token) {
    _tokenSlotPool->GetObject<WorldIconTokenSlot>(_graphicContainer)
        .Init({{E_IconType::Token, token.target}, token.actorKey, token.productId, token.scale, token.autoCollect});
}

void WorldIconUI::_OnTokenDisappear(const Message::TravelTokenDisappear& token) {
    // Tokens are told apart by actor and not by product as hearts are.
    if (auto slot = shownWith(*_tokenSlotPool, &WorldIconTokenSlot::ActorKey, token.actorKey)) slot->ReturnToPool();
}

// Kinds that live in a pool, such as Heart and Token, end in the default and give null, which both
// callers take as nothing to do.
Ref<WorldIconSlot> WorldIconUI::_SingleIcon(E_IconType type) const {
    switch (type) {
    case E_IconType::GoldBox: return _goldboxWorldIcon;
    case E_IconType::OfflineBox: return _offlineBoxWorldIcon;
    case E_IconType::BannerNotice: return _bannerNoticeWorldIcon;
    case E_IconType::HeartProductObj: return _heartProductWorldIcon;
    default: return nullptr;
    }
}

void WorldIconUI::_OnAddIcon(const Message::AddWorldIconSlot& icon) {
    if (auto slot = _SingleIcon(icon.IconType)) slot->Init({icon.IconType, icon.Target, icon.OnReturnIconUI});
}

void WorldIconUI::_OnRemoveIcon(const Message::RemoveWorldIconSlot& icon) {
    if (auto slot = _SingleIcon(icon.IconType)) slot->Remove();
}

static Ref<Object> objectOfTraveler(int travelerId) {
    auto actor = TravelerController::Instance()->GetActor(travelerId);
    return actor ? &actor->object() : nullptr;
}

void WorldIconUI::_OnAddLetter(const Message::AddLetterRewardIconSlot& letter) {
    Ref<Object> target = objectOfTraveler(letter.travelerId);
    // The target is the key here: a traveler who already has a letter icon gets no second one, and
    // one without an actor gets none.
    if (!target || shownWith(*_letterRewardSlotPool, &WorldIconSlot::Target, target)) return;
    _letterRewardSlotPool->GetObject<WorldIconSlot>(_graphicContainer)
        .Init({letter.IconType, target, letter.OnReturnIconUI});
}

void WorldIconUI::_OnRemoveLetter(const Message::RemoveLetterRewardIconSlot& letter) {
    // The id is turned into the object once more, since that is what the search compares.
    if (auto slot = shownWith(*_letterRewardSlotPool, &WorldIconSlot::Target, objectOfTraveler(letter.travelerId)))
        slot->ReturnToPool();
}
