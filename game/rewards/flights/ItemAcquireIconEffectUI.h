#pragma once

#include "engine/template/Template.h"
#include "game/framework/messages/MoneyMessages.h"
#include "game/lobby/hud/TopButtonMainEventInfo.h"
#include "game/ui/effects/EffectLayer.h"
#include "game/ui/effects/UIObjectPool.h"

/// What is new flies to the button behind which it is found, above all screens; to the middle of this layer where
/// there is none. It is a part of the lobby: `item-flights` of the kit.
class ItemAcquireIconEffectUI : public EffectLayer {
public:
    FIELDS(ItemAcquireIconEffectUI, objectPool, healingPointTr, shopTr, invenTr, playRewardTr, mainEvent1, mainEvent2,
           mainEvent3, seasonEvent, miniGameTr, dreamPictureTr, rewardSoundPrefab)

    void Init();
    void Execute(float fElapsed) override { objectPool->Execute(fElapsed); }

private:
    void OnItemAcquireIconEffect(const Message::ItemAcquireIconEffect& effect);
    void _Fly(const Message::ItemAcquireIconEffect& effect);
    Ref<Object> _TargetOf(DefsValue::E_UnlockNoticeType noticeType, int itemId);
    Ref<Object> _EventButton(int eventId) const;

    Ref<UIObjectPool> objectPool;
    OptionalRef<Object> healingPointTr, shopTr, invenTr, playRewardTr, miniGameTr, dreamPictureTr;
    OptionalRef<TopButtonMainEventInfo> mainEvent1, mainEvent2, mainEvent3, seasonEvent;
    std::vector<Asset<Template>> rewardSoundPrefab;
};
