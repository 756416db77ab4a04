/*
 * Turns a message about something new into icons that fly to a button. The handler only schedules;
 * once the delay is over, _Fly plays the sound, borrows slots from the pool and sends each to the
 * place that _TargetOf finds.
 */
#include "game/ui/effects/ItemAcquireIconEffectUI.h"

#include "engine/motion/Sequence.h"
#include "game/data/rules/Icons.h"
#include "game/framework/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/effects/AcquireIconSlot.h"
#include "game/ui/effects/AcquireTarget.h"

COMPONENT(ItemAcquireIconEffectUI)

void ItemAcquireIconEffectUI::onCreate() {
    _messages.Listen(eMESSAGE_CODE::ItemAcquireIconEffect, this, &ItemAcquireIconEffectUI::OnItemAcquireIconEffect);
}

void ItemAcquireIconEffectUI::OnItemAcquireIconEffect(const IMessage& message) {
    const auto& effect = message.as<Message::ItemAcquireIconEffect>();
    // The lambda holds its own copy of the message, because it runs after this handler has
    // returned. With a delay of 0.5 the icons start at about 0.5 s and completeAction runs at
    // about 1.5 s.
    sequence()
        .wait(effect.delay)
        .call(this, [this, effect] { _Fly(effect); })
        .wait(AcquireIconSlot::seconds)
        .call(effect.completeAction);
}

void ItemAcquireIconEffectUI::_Fly(const Message::ItemAcquireIconEffect& effect) {
    if (auto sounds = SoundManager::Instance()) sounds->PlayEvent(rewardSoundPrefab);
    Vec3 start = effect.isNotConvertStartPosition ? transform().toWorld(effect.vStartPosition) : effect.vStartPosition;
    auto icon = DefsFunc::GetUnlockNoticeIcon(effect.itemAcquireType, effect.itemId);
    // The slots get an empty callback because the sequence runs completeAction once for the whole
    // reward, not once per icon.
    for (int i = 0; i < effect.effectCount; i++)
        objectPool->GetObject<AcquireIconSlot>().Init(icon, start, _TargetOf(effect), i, {});
}

/// The middle of the screen when there is no such button.
Vec3 ItemAcquireIconEffectUI::_TargetOf(const Message::ItemAcquireIconEffect& effect) const {
    using enum DefsValue::E_UnlockNoticeType;
    // Social has no target type of its own here and shares the one of HealingPoint.
    auto type = effect.itemAcquireType == Social ? HealingPoint : effect.itemAcquireType;
    bool isEvent = type == MainEvent1 || type == MainEvent2;
    // Hidden buttons are passed over and the first match wins. The two event types are matched by
    // eventID against itemId, the others by type.
    for (const auto& target : UIManager::Instance().uiCanvas->object().findAll<AcquireTarget>(Hidden::Skip))
        if (isEvent ? target->eventID == effect.itemId : target->itemAcquireType == type)
            return target->transform().position();
    return transform().position();
}
