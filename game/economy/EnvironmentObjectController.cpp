/*
 * Shows whales and short effects in the world, each made from its template on first use and then
 * hidden and shown again. Everything is fetched through _Made, and the effects also pass through
 * _Play, which places, starts and later hides them. The small whale's place is where the explosion
 * before the big whale appears.
 */
#include "game/economy/EnvironmentObjectController.h"

#include "engine/particles/Emitter.h"
#include "engine/template/Template.h"
#include "game/data/definitions/DefsPath.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/world/WhaleObject.h"
#include "game/framework/MessageSender.h"
#include "game/items/InventoryController.h"
#include "game/rewards/Rewards.h"
#include "game/state/records/ItemRecords.h"
#include "game/ui/params/WorldIconInfo.h"

COMPONENT(EnvironmentObjectController)

void EnvironmentObjectController::Release() {
    if (_miniWhale) _miniWhale->destroyNow();
    DestroyBigWhale();
}

// A new object starts hidden, so the caller has to show it. Once one is kept, the name no longer
// matters.
Object& EnvironmentObjectController::_Made(Ref<Object>& kept, const char* name) {
    if (!kept) {
        kept = &Asset<Template>::find(name)->make(&object());
        kept->hide();
    }
    return *kept;
}

Ref<Object> EnvironmentObjectController::AppearMiniWhale() {
    _Made(_miniWhale, DefsPath::whale_cloud_object).show();
    return _miniWhale;
}

void EnvironmentObjectController::DisappearMiniWhale() {
    if (!_miniWhale) return;
    MessageSender::Instance().RemoveWorldIconSlot(WorldIcon::E_IconType::GoldBox, _miniWhale);
    _miniWhale->hide();
}

void EnvironmentObjectController::AppearBigWhale(const BigInteger& gold) {
    // Without gold the explosion and the whale still come, but nothing is credited, logged or
    // flown.
    if (gold > 0) {
        MoneyDataController::Instance()->AddGold(gold, false);
        InventoryController::Instance()->SendGetItemLog(
            E_GetItemRoute::MoneyWhale, DefsFunc::CreateRewardInfo(DefsValue::E_RewardType::Gold, 0, gold),
            {{.priceType = E_GetItemPrice::OfflineTime}}, "0");
        _CoFlyGold(gold);
    }
    AppeearExplodeEffect();
    _Made(_bigWhale, DefsPath::whale_big_object).get<WhaleObject>()->AppearObject();
}

// Takes the gold by value, as the caller's reference may be gone when the wait ends.
Routine EnvironmentObjectController::_CoFlyGold(BigInteger gold) {
    co_await engineSeconds(_goldBoxEffectTimer);
    MessageSender::Instance().MoneyAcquireIconEffect(DefsValue::E_MoneyType::Gold, gold, {}, 5, true, false, false);
}

void EnvironmentObjectController::DisappearBigWhale() {
    if (_bigWhale) _bigWhale->hide();
}

void EnvironmentObjectController::DestroyBigWhale() {
    if (_bigWhale) _bigWhale->destroyNow();
}

void EnvironmentObjectController::AppeearExplodeEffect() {
    // Makes the cloud, still hidden, if it was never seen, so there is a position in any case.
    Vec3 cloud = _Made(_miniWhale, DefsPath::whale_cloud_object).transform().position();
    _Play(_explodeEffect, DefsPath::whale_cloud_explode, cloud, 10);
}

void EnvironmentObjectController::LandMarkLevelUpEffect(Vec3 position) {
    _Play(_landmarkLevelEffect, "TravelArea_LvUp", position, 2);
}

void EnvironmentObjectController::_Play(Effect& effect, const char* name, Vec3 position, float seconds) {
    Object& shown = _Made(effect.object, name);
    shown.transform().setPosition(position);
    shown.show();
    shown.get<Emitter>()->play();
    // The earlier countdown must end first. If a 2-second effect is started again after 1.5
    // seconds, the old one would hide it half a second later.
    effect.playing.stop();
    effect.playing = _CoHideAfter(&shown, seconds);
}

Routine EnvironmentObjectController::_CoHideAfter(Ref<Object> effect, float seconds) {
    co_await engineSeconds(seconds);
    effect->hide();
}
