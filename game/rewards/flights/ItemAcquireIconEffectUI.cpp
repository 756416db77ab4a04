/*
 * Answers an ItemAcquireIconEffect message with a sound and a group of icons that fly from its
 * start to the matching lobby button. The handler only schedules: _Fly runs after the delay, picks
 * the target and takes the slots from the pool, which Execute keeps moving. The message's
 * completeAction follows once the flight time is over.
 */
#include "game/rewards/flights/ItemAcquireIconEffectUI.h"

#include "engine/motion/Sequence.h"
#include "game/framework/sound/SoundManager.h"
#include "game/rewards/flights/ItemAcquireIconSlot.h"
#include "game/ui/GlobalFactor.h"
#include "game/ui/SeenAround.h"
#include "game/ui/UIManager.h"

COMPONENT(ItemAcquireIconEffectUI)

void ItemAcquireIconEffectUI::Init() {
    _JoinGameLoop();
    _messages.Listen(this, &ItemAcquireIconEffectUI::OnItemAcquireIconEffect);
    if (auto sounds = SoundManager::Instance())
        for (const Asset<Template>& sound : rewardSoundPrefab) sounds->LoadEvent(sound);
}

void ItemAcquireIconEffectUI::OnItemAcquireIconEffect(const Message::ItemAcquireIconEffect& effect) {
    sequence()
        .wait(effect.delay)
        .call(this, [this, effect] { _Fly(effect); })
        .wait(GlobalFactor::Instance().ItemAcquireIconTimeScale)
        .call(this, [done = effect.completeAction] { done(); });
}

void ItemAcquireIconEffectUI::_Fly(const Message::ItemAcquireIconEffect& effect) {
    if (auto sounds = SoundManager::Instance())
        for (const Asset<Template>& sound : rewardSoundPrefab) sounds->PlayEvent(sound);
    Ref<Object> target = _TargetOf(effect.itemAcquireType, effect.itemId), above = UIManager::Instance().flightLayer;
    // Without a target the icons fly to this layer's own position.
    Vec3 start = startOf(effect, *this), end = (target ? target->transform() : transform()).position();
    for (int i = 0; i < effect.effectCount; i++)
        objectPool->GetObject<ItemAcquireIconSlot>(above).Init(effect.itemAcquireType, effect.itemId, start, end, i);
}

Ref<Object> ItemAcquireIconEffectUI::_TargetOf(DefsValue::E_UnlockNoticeType noticeType, int itemId) {
    switch (noticeType) {
        using enum DefsValue::E_UnlockNoticeType;
    case HealingPoint:
    case Social: return healingPointTr;
    case Package: return shopTr;
    case Item: return invenTr;
    case PlayReward:
        // Looked up by its tag on first need and then kept; if it isn't visible yet, the next
        // message searches again.
        if (!playRewardTr) playRewardTr = UIManager::Instance().object().findTag("Tag_PlayRewardBtn", Hidden::Skip);
        return playRewardTr;
    case MainEvent1:
    case MainEvent2: return _EventButton(itemId);
    case MiniGame: return miniGameTr ? &seenAround(*miniGameTr) : nullptr;
    case DreamPicture: return dreamPictureTr ? &seenAround(*dreamPictureTr) : nullptr;
    default: return nullptr;
    }
}

Ref<Object> ItemAcquireIconEffectUI::_EventButton(int eventId) const {
    // The button is found by its event id, not by its place in the row, so MainEvent1 may well end
    // at another button.
    for (const auto& button : {mainEvent1, mainEvent2, mainEvent3, seasonEvent})
        if (button && button->eventID == eventId) return &button->object();
    return nullptr;
}
