#pragma once

#include "engine/template/Template.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/messages/MoneyMessages.h"
#include "game/ui/effects/UIObjectPool.h"

/// What is new flies to the button behind which it is found, an AcquireTarget.
class ItemAcquireIconEffectUI : public Component {
public:
    FIELDS(ItemAcquireIconEffectUI, objectPool, rewardSoundPrefab)

protected:
    void onCreate() override;

private:
    void OnItemAcquireIconEffect(const IMessage& message);
    void _Fly(const Message::ItemAcquireIconEffect& effect);
    Vec3 _TargetOf(const Message::ItemAcquireIconEffect& effect) const;

    Ref<UIObjectPool> objectPool;
    Asset<Template> rewardSoundPrefab;
    MessageListeners _messages;
};
