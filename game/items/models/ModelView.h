#pragma once

#include "engine/template/Template.h"
#include "engine/ui/Pointer.h"
#include "game/Engine.h"

class ModelViewChangeCurtain;

/// How a model is framed: on the grass, or on a dais before the wardrobe's curtain.
ENUM(ModelViewType, Normal, Costume)

/// A model inside a screen, which a finger turns. It stands on a stage of its own, with its own camera and light, as
/// long as the view is shown.
class ModelView : public Component, public DragHandler {
public:
    FIELDS(ModelView, changeCurtain, startViewType, rotationSensitivity, rotationSpeed)

    /// The first callback follows each time the view has made its model, the second a change of it.
    void Open(int modelId, Asset<Template> modelPrefab, Callback<void()> createModelAction = {},
              Callback<void()> changeModelAction = {});
    /// The model stays until the view is hidden.
    void Close();
    void ChangeModel(int modelId, Asset<Template> modelPrefab);
    /// With `change` behind the curtain.
    void ChangeModelView(ModelViewType type, bool change);
    Ref<Object> CurrentModel() const { return _model; }

    void onDrag(const Pointer& pointer) override;

protected:
    void onEnable() override { _CreateModel(_createModelAction); }
    void onDisable() override;
    void onLateFrame() override;
    /// The model stands on the stage now.
    virtual void _ModelViewOpenInit() {}
    virtual void _DestroyModel();

    int _modelId = 0; ///< of the traveler, costume or decoration

private:
    void _CreateModel(Callback<void()> then);
    void _MakeStage();
    void _ModelViewInit();

    OptionalRef<ModelViewChangeCurtain> changeCurtain;
    ModelViewType startViewType = ModelViewType::Normal;
    float rotationSensitivity = 0.6f; ///< degrees for a unit of the screen
    float rotationSpeed = 10;         ///< how fast it follows the finger

    Asset<Template> _modelPrefab;
    Ref<Object> _stage, _model;
    float _yaw = 0; ///< where the finger wants it
    Callback<void()> _createModelAction, _changeModelAction;
};
