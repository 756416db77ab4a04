#pragma once

#include "engine/math/BigInteger.h"
#include "game/framework/loop/GameController.h"

/// What turns up in the world for a while: the whales that bring the gift, and the sparkle of a landmark's level.
class EnvironmentObjectController : public GameController<EnvironmentObjectController> {
public:
    FIELDS(EnvironmentObjectController, _goldBoxEffectTimer)

    void Release() override;

    /// The cloud that waits with the gift; none before it was first seen.
    Ref<Object> GetMiniWhale() const { return _miniWhale; }
    Ref<Object> AppearMiniWhale();
    void DisappearMiniWhale();
    /// The gold is the player's at once, and flies to its counter when the whale has been seen.
    void AppearBigWhale(const BigInteger& gold);
    void DisappearBigWhale();
    void DestroyBigWhale();
    void AppeearExplodeEffect();

    void LandMarkLevelUpEffect(Vec3 position);

private:
    /// Something that is seen for a time, and made when it first is.
    struct Effect {
        Ref<Object> object;
        Routine playing;
    };
    Object& _Made(Ref<Object>& kept, const char* name);
    void _Play(Effect& effect, const char* name, Vec3 position, float seconds);
    Routine _CoHideAfter(Ref<Object> effect, float seconds);
    Routine _CoFlyGold(BigInteger gold);

    float _goldBoxEffectTimer = 1; ///< seconds from the big whale to its gold
    Ref<Object> _miniWhale, _bigWhale;
    Effect _explodeEffect, _landmarkLevelEffect;
};
