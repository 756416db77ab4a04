/*
 * Spreads the chosen picture quality to those who draw. At the start the stored option is loaded,
 * the quality type is derived from its flags, and registered materials and the cameras' post
 * effects are set up from there. A later change updates the option and the materials before it is
 * stored and applied.
 */
#include "game/camera/GraphicManager.h"

#include "engine/store/Store.h"
#include "game/camera/CameraManager.h"
#include "game/camera/PostEffectController.h"
#include "game/camera/QualityMaterial.h"

COMPONENT(GraphicManager)

void GraphicManager::InfoInit() {
    _graphicOption.LoadOption();
    _QualityTypeInit();
    MaterialChange(_qualityType); // the world was built before the choice was read
    settings().remove("GraphicTestString");
    auto cameras = CameraManager::Instance();
    // Without cameras the option and the materials are already set, and only the post effects are
    // left out.
    if (!cameras) return;
    for (const Ref<PostEffectController>& controller : cameras->postEffectControllers()) {
        controller->TargetCamera().effects = true;
        controller->InfoInit();
    }
}

void GraphicManager::_QualityTypeInit() {
    auto has = [this](GraphicOptionFlag all) { return _graphicOption.HasGraphicOption(all); };
    // HasGraphicOption wants all bits of a set. Each set has one that the others lack, 2 in High,
    // 1 in Medium and 8 in Low, so a stored set matches itself alone. Flags that hold none of the
    // sets count as High.
    _qualityType = has(GraphicOptionFlag::High)     ? QualityType::High
                   : has(GraphicOptionFlag::Medium) ? QualityType::Medium
                   : has(GraphicOptionFlag::Low)    ? QualityType::Low
                                                    : QualityType::High;
}

void GraphicManager::QualityChanage(QualityType type) {
    // None is -1 and must not get to the index into flags, whose order is that of QualityType from
    // 0 to 2.
    if (type == _qualityType || type == QualityType::None) return;
    constexpr GraphicOptionFlag flags[]{GraphicOptionFlag::Low, GraphicOptionFlag::Medium, GraphicOptionFlag::High};
    _qualityType = type;
    _graphicOption.OnChangeGraphicQuality(flags[int(type)]);
    MaterialChange(type);
    _graphicOption.ApplyGraphicSetting();
}

void GraphicManager::AddQualityMaterial(QualityMaterial& prop) { _qualityMaterials.push_back(&prop); }

void GraphicManager::RemoveQualityMaterial(QualityMaterial& prop) {
    std::erase_if(_qualityMaterials, [&](const Ref<QualityMaterial>& known) { return known.id() == prop.id(); });
}

void GraphicManager::MaterialChange(QualityType type) {
    for (const Ref<QualityMaterial>& prop : _qualityMaterials) prop->MaterialChange(type);
}
