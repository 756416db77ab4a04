/*
 * Shows a hidden object in one of its looks, grows it from a small size to one that depends on a
 * level, fades its blend power from 1 to 0 and hides it again. AppearObject builds the whole
 * course as one sequence in _appearing, which sets the scale itself and the blend through
 * SetBlendObject.
 */
#include "game/economy/world/WhaleObject.h"

#include "engine/motion/Sequence.h"
#include "engine/motion/TweenGroup.h"
#include "engine/render/MeshRenderer.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/economy/LandmarkController.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(WhaleObject)

/// It grows with the levels of the bell that calls it.
float WhaleObject::_TargetSize() const {
    constexpr int bellId = 2;
    auto bell = LandmarkController::Instance()->GetLandmarkElement(bellId);
    float perLevel = CSVDataManager::Instance().constantData().gold_box_resource_scale_by_talent_level;
    // Without a bell the level counts as 0, which leaves _minSize.
    return _minSize + perLevel * float(bell ? bell->Level() : 0);
}

void WhaleObject::AppearObject() {
    // A sequence still running from an earlier call would hide the object in the middle of the new
    // one.
    _appearing.kill();
    int look = std::clamp(LocalUserInfo::Instance()->Shop.whale, 0, int(_looks.size()) - 1);
    for (size_t i = 0; i < _looks.size(); i++) _looks[i]->setShown(int(i) == look);
    object().show();
    TweenGroup(object(), "Swim").restart();

    auto resize = [this](float size) { transform().setLocalScale(size); };
    resize(_initSize);
    SetBlendObject(1);
    // The fade waits for the growth to end. With the default times blendAt is 0.5, so the fade
    // runs from 0.5 to 1 second, the last wait is 14 and the object hides at 15.
    float blendAt = std::max(_blendDelayTime, _scaleTime);
    _appearing = sequence()
                     .append(animate(_initSize, _TargetSize(), _scaleTime, {this, resize}).ease(Ease::OutBack))
                     .wait(blendAt - _scaleTime)
                     .append(animate(1, 0, _blendTime, {this, &WhaleObject::SetBlendObject}))
                     .wait(_liveTime - blendAt - _blendTime)
                     .call(this, [this] { object().hide(); });
}

void WhaleObject::SetBlendObject(float power) {
    for (const auto& part : object().findAll<MeshRenderer>(Hidden::Skip)) {
        Material material = part->material();
        material.surface = "whale";
        material.set("_BlendPower", power);
        part->setMaterial(std::move(material));
    }
}
