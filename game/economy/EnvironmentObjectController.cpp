#include "game/economy/EnvironmentObjectController.h"

#include "engine/particles/Emitter.h"
#include "engine/template/Template.h"

COMPONENT(EnvironmentObjectController)

void EnvironmentObjectController::LandMarkLevelUpEffect(Vec3 position) {
    if (!_landmarkLevelEffect) _landmarkLevelEffect = &Asset<Template>::find("TravelArea_LvUp")->make(&object());
    _landmarkLevelEffect->transform().setPosition(position);
    _levelUpEffect.stop();
    _levelUpEffect = _CoLevelUpEffect();
}

Routine EnvironmentObjectController::_CoLevelUpEffect() {
    _landmarkLevelEffect->show();
    _landmarkLevelEffect->get<Emitter>()->play();
    co_await engineSeconds(2);
    _landmarkLevelEffect->hide();
}
