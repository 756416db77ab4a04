/*
 * Keeps one owned decoration in two poses: the built one, which is saved, and the edited one,
 * which its body in the world shows. The setters touch only the edited pose. Build makes it the
 * built one and saves it, while UnSelectObject overwrites it with the built one again. The body
 * may be missing; the poses change all the same, and SetDecoObject shows the edited one as soon as
 * there is a body.
 */
#include "game/deco/DecoObjectElement.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/deco/DecoObject.h"
#include "game/framework/MessageSender.h"
#include "game/state/DecoDataInfo.h"

DecoObjectElement::DecoObjectElement(const DataObject::LocalDecoObjectData& saved)
    : _tableData(CSVDataManager::Instance().GetDecoObjectData(saved.id).get())
    , _idx(saved.idx)
    , _buildAreaId(saved.areaId)
    , _pose{{saved.pos.x, saved.pos.y, saved.pos.z}, saved.rot, saved.isInt}
    , _tmpPose(_pose)
    , _bBuild(saved.isBuild) {}

int DecoObjectElement::Id() const { return _tableData->id; }
bool DecoObjectElement::IsHealingProduct() const {
    return _tableData->func_type == DecoObjectFuncType::Healing_Product;
}

void DecoObjectElement::SetDecoObject(DecoObject& object) {
    _object = &object;
    _fits = true;
    object.SetElement(this);
    _ShowPose();
}

void DecoObjectElement::_ShowPose() const {
    if (_object) _object->SetPose(_tmpPose.position, _tmpPose.rotation);
}

void DecoObjectElement::_Edited(bool bChangeData) {
    _ShowPose();
    // The flag is set by the first such edit, so a long drag fires onUpdateData once and not at
    // each step. With bChangeData false the body moves, but the element does not count as changed.
    if (bChangeData && !std::exchange(_isChangeData, true)) onUpdateData();
}

void DecoObjectElement::SetPosition(Vec3 position, bool bChangeData) {
    _tmpPose.position = position;
    _Edited(bChangeData);
}

void DecoObjectElement::SetRotation(float value, bool bChangeData) {
    _tmpPose.rotation = value;
    _Edited(bChangeData);
}

void DecoObjectElement::ChangeInteractiveSpot() {
    const bool isOn = _tmpPose.isInteractive = !_tmpPose.isInteractive;
    MessageSender::Instance().DecoObjectNoticeAlarm(isOn ? "local_deco_interaction_on" : "local_deco_interaction_off");
    _isChangeData = true;
    onUpdateData();
}

void DecoObjectElement::UpdateFit(bool fits) {
    if (std::exchange(_fits, fits) != fits) onUpdateData();
}

void DecoObjectElement::UnSelectObject() {
    _tmpPose = _pose;
    _isChangeData = false;
    _ShowPose();
}

void DecoObjectElement::Build(int areaId, const Pose& pose) {
    // Build(areaId) passes _tmpPose itself as pose; the inner assignment then copies it onto
    // itself, and the outer one still makes it the built pose.
    _pose = _tmpPose = pose;
    _buildAreaId = areaId;
    _bBuild = true;
    _isChangeData = false;
    _ShowPose();
    _SaveLocalData();
    onUpdateData();
}

void DecoObjectElement::UnBuild() {
    _bBuild = false;
    // Only the rotation is reset. Position, area and the interactive setting keep their values and
    // are saved with it.
    _pose.rotation = _tmpPose.rotation = 0;
    _SaveLocalData();
    onUpdateData();
}

void DecoObjectElement::_SaveLocalData() const {
    DecoDataInfo::Instance()->UpdateDecoObjectInfo(_idx, _buildAreaId, _pose.position, _pose.rotation, _bBuild,
                                                   _pose.isInteractive);
}
