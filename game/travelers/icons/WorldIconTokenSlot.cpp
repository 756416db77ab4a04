/*
 * Dresses a pooled slot as a token and sends its two overridden steps, acquiring and the touch
 * effect, to the money controller and the message sender.
 */
#include "game/travelers/icons/WorldIconTokenSlot.h"

#include "game/economy/MoneyDataController.h"
#include "game/framework/MessageSender.h"

COMPONENT(WorldIconTokenSlot)

void WorldIconTokenSlot::Init(const WorldIcon::TokenIconInfo& info) {
    const auto& tokens = MoneyDataController::Instance()->TokenFactory;
    _actorKey = info.actorKey;
    // Only a scale of exactly 2 takes the big picture.
    _Show(info, {info.scale == 2 ? tokens.currTokenBigIcon : tokens.currTokenIcon}, info.scale, info.autoCollect);
}

void WorldIconTokenSlot::_Acquire(Object& target, int scale) {
    MoneyDataController::Instance()->AcquireToken(_actorKey, &target, scale);
}

void WorldIconTokenSlot::_ShowTouch(Vec3 position, int scale) {
    MessageSender::Instance().TokenTouchEffect(position, scale);
}
