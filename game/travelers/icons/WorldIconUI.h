/*
 * Declares the layer that owns the world icons. Kinds that may appear many times at once come from
 * pools, while the others have one slot each. Its handlers are private, as they are reached
 * through the message registration in onCreate.
 */
#pragma once

#include "game/framework/messages/MenuMessages.h"
#include "game/framework/messages/TravelMessages.h"
#include "game/travelers/icons/WorldIconSlot.h"
#include "game/ui/effects/EffectLayer.h"
#include "game/ui/effects/UIObjectPool.h"

/// Hearts, tokens and letters over travelers, and the four icons that other things of the world may have. Messages say
/// which there are.
class WorldIconUI : public EffectLayer {
public:
    FIELDS(WorldIconUI, _graphicContainer, _heartSlotPool, _tokenSlotPool, _letterRewardSlotPool, _goldboxWorldIcon,
           _offlineBoxWorldIcon, _bannerNoticeWorldIcon, _heartProductWorldIcon)

    void Execute(float fElapsed) override;

private:
    void onCreate() override;
    void onStart() override;

    void _OnHeartAppear(const Message::TravelHeartAppear& heart);
    void _OnHeartDisappear(const Message::TravelHeartDisappear& heart);
    void _OnTokenAppear(const Message::TravelTokenAppear& token);
    void _OnTokenDisappear(const Message::TravelTokenDisappear& token);
    void _OnAddIcon(const Message::AddWorldIconSlot& icon);
    void _OnRemoveIcon(const Message::RemoveWorldIconSlot& icon);
    void _OnAddLetter(const Message::AddLetterRewardIconSlot& letter);
    void _OnRemoveLetter(const Message::RemoveLetterRewardIconSlot& letter);
    // Null for a kind that has no slot of its own.
    Ref<WorldIconSlot> _SingleIcon(WorldIcon::E_IconType type) const;

    // Passed along whenever a slot is taken from a pool.
    Ref<Object> _graphicContainer;
    Ref<UIObjectPool> _heartSlotPool, _tokenSlotPool, _letterRewardSlotPool;
    // Adding a kind again sets up the same slot once more instead of making a second icon.
    Ref<WorldIconSlot> _goldboxWorldIcon, _offlineBoxWorldIcon, _bannerNoticeWorldIcon, _heartProductWorldIcon;
};
