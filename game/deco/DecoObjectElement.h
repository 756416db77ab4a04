#pragma once

#include "engine/fields/Found.h"
#include "engine/object/Event.h"
#include "game/Engine.h"

class DecoObject;
namespace CSVData {
struct DecoObjectData;
}
namespace DataObject {
struct LocalDecoObjectData;
}

/// One decoration that the player owns. While it is edited it has a second pose, which counts once it is built.
class DecoObjectElement : public Mortal {
public:
    struct Pose {
        Vec3 position;
        float rotation = 0;        ///< degrees
        bool isInteractive = true; ///< travelers may use it
    };

    explicit DecoObjectElement(const DataObject::LocalDecoObjectData& saved);

    Event<> onUpdateData; ///< what the controls show has changed

    const CSVData::DecoObjectData& TableData() const { return *_tableData; }
    int Id() const;
    int Idx() const { return _idx; }
    bool IsBuild() const { return _bBuild; }
    int BuildAreaId() const { return _buildAreaId; }
    Vec3 Position() const { return _pose.position; }
    float Rotation() const { return _pose.rotation; }
    bool IsInteractive() const { return _pose.isInteractive; }
    bool IsHealingProduct() const;

    // Its body in the world
    Ref<DecoObject> Object() const { return _object; }
    void SetDecoObject(DecoObject& object);
    void RemoveDecoObject() { _object = nullptr; }

    // Editing
    const Pose& Edited() const { return _tmpPose; }
    bool IsChangeData() const { return _isChangeData; }
    bool IsBuildAble() const { return _object && _fits; }
    void SetPosition(Vec3 position, bool bChangeData);
    void SetRotation(float value, bool bChangeData);
    void ChangeInteractiveSpot();
    /// Whether it stands on the ground with all corners, and in nothing else.
    void UpdateFit(bool fits);
    /// Forgets what was edited.
    void UnSelectObject();

    // These two save it.
    void Build(int areaId) { Build(areaId, _tmpPose); }
    void Build(int areaId, const Pose& pose);
    void UnBuild();

private:
    void _Edited(bool bChangeData);
    void _ShowPose() const;
    void _SaveLocalData() const;

    Found<const CSVData::DecoObjectData> _tableData;
    Ref<DecoObject> _object;
    int _idx, _buildAreaId;
    Pose _pose, _tmpPose;
    bool _bBuild, _isChangeData = false, _fits = true;
};
