/*
 * Makes a product icon into a heart: it picks the sprites, and hands over the product's id when
 * collected.
 */
#include "game/travelers/icons/WorldIconHeartSlot.h"

#include "game/economy/MoneyDataController.h"
#include "game/framework/MessageSender.h"

COMPONENT(WorldIconHeartSlot)

void WorldIconHeartSlot::Init(const WorldIcon::HeartIconInfo& info) {
    _productId = info.productId;
    // Scale 2 takes the big sprites, another scale the small ones.
    _Show(info, info.scale == 2 ? _spriteHeart02 : _spriteHeart01, info.scale, info.autoCollect);
}

void WorldIconHeartSlot::_Acquire(Object& target, int scale) {
    MoneyDataController::Instance()->AcquireHeart(_productId, &target, scale);
}

void WorldIconHeartSlot::_ShowTouch(Vec3 position, int scale) {
    MessageSender::Instance().HeartTouchEffect(position, scale);
}
