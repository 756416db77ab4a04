#pragma once

#include "engine/template/Template.h"
#include "game/actors/models/ModelActor.h"

/// An animal that a mini game or a stage moves itself.
class MiniGameActor : public ModelActor {
public:
    FIELDS(MiniGameActor)

    /// Around a copy of the model, facing +z.
    static MiniGameActor& Make(const Asset<Template>& model, std::string name);
    void Init() override;

    Ref<Object> attachRightHand;

    /// In its right hand, in place of what it came with.
    Object& Hold(const Asset<Template>& thing);

    void SetBool(Name hashId, bool param) { SetInt(hashId, param); }
    void SetInt(Name hashId, int param);
    void SetTrigger(Name hashId) { PlayAnimation(hashId); }
    void ResetTrigger(Name hashId) { SetInt(hashId, 0); }
};
