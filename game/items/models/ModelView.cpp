/*
 * Keeps a model on a private stage while the view is enabled, and turns it after the finger. Open
 * and ChangeModel store an id and a template; _CreateModel then removes the old model, makes the
 * new one, runs the subclass hook and last the caller's callback. Disabling destroys model and
 * stage, and enabling builds them again from the stored values. A drag changes only _yaw, which
 * onLateFrame follows.
 */
#include "game/items/models/ModelView.h"

#include "engine/object/Layers.h"
#include "engine/render/Camera.h"
#include "engine/time/Clocks.h"
#include "engine/ui/CameraView.h"
#include "engine/ui/Canvas.h"
#include "game/items/models/ModelViewChangeCurtain.h"

COMPONENT(ModelView)

void ModelView::Open(int modelId, Asset<Template> modelPrefab, Callback<void()> createModelAction,
                     Callback<void()> changeModelAction) {
    _modelId = modelId;
    _modelPrefab = std::move(modelPrefab);
    _createModelAction = std::move(createModelAction);
    _changeModelAction = std::move(changeModelAction);
    _CreateModel(_createModelAction);
}

void ModelView::Close() {
    // With these cleared, the next enabling makes a stage but no model.
    _modelId = 0;
    _modelPrefab = {};
}

void ModelView::ChangeModel(int modelId, Asset<Template> modelPrefab) {
    if (modelPrefab == _modelPrefab) return;
    _modelId = modelId;
    _modelPrefab = std::move(modelPrefab);
    _CreateModel(_changeModelAction);
}

void ModelView::ChangeModelView(ModelViewType type, bool change) {
    startViewType = type;
    if (change && changeCurtain) return changeCurtain->ShowCurtain({this, &ModelView::_ModelViewInit});
    _ModelViewInit();
}

void ModelView::_CreateModel(Callback<void()> then) {
    _DestroyModel();
    // While the view is inactive the request is only stored. onEnable makes the model later, with
    // the create callback even if ChangeModel asked for it.
    if (!object().active()) return;
    if (!_stage) _MakeStage();
    if (_modelId == 0 || !_modelPrefab) return;
    _model = &_modelPrefab->make(_stage->find("pivot"));
    _model->setLayerOfAll(uiLayer);
    _yaw = 0;
    _stage->find("turntable")->transform().setLocalAngles({});
    _ModelViewOpenInit();
    then();
}

/// Far below the world, and out of each other's sight.
void ModelView::_MakeStage() {
    static int made = 0;
    constexpr int places = 8, apart = 40;
    _stage = &Asset<Template>::find("model-stage")->make();
    // The places repeat after eight: x runs 0, 40 and so on to 280, then starts at 0 again.
    _stage->transform().setPosition({float(made++ % places * apart), -200, 0});
    get<CameraView>()->camera = _stage->find<Camera>();
    _ModelViewInit();
}

void ModelView::_ModelViewInit() {
    if (!_stage) return;
    _stage->find("normalObj")->setShown(startViewType == ModelViewType::Normal);
    _stage->find("costumeObj")->setShown(startViewType == ModelViewType::Costume);
}

void ModelView::_DestroyModel() {
    if (_model) _model->destroyNow();
}

void ModelView::onDisable() {
    _DestroyModel();
    if (_stage) _stage->destroyNow();
}

void ModelView::onDrag(const Pointer& pointer) {
    // At a canvas scale of 2, a move of 100 is 50 units, so _yaw falls by 30 degrees at the
    // default sensitivity.
    _yaw -= pointer.moved.x / object().findAbove<Canvas>()->scale() * rotationSensitivity;
}

void ModelView::onLateFrame() {
    if (!_model) return;
    Transform& turntable = _model->parent()->parent()->transform();
    // The cap keeps a long frame from turning past the target: at speed 10, 0.02 s gives a share
    // of 0.2, and 0.1 s or more gives 1.
    float share = std::min(clocks().gameDelta() * rotationSpeed, 1.f);
    turntable.setLocalRotation(slerp(turntable.localRotation(), Quat::euler({0, _yaw, 0}), share));
}
