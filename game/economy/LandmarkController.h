#pragma once

#include "game/economy/LandmarkElement.h"
#include "game/framework/loop/GameController.h"

#include <map>

class LandmarkObject;
namespace DataObject {
struct LocalLandmark;
}

/// The landmarks that the player wins and levels, and their models in the world, which stand below its object.
class LandmarkController : public GameController<LandmarkController> {
public:
    FIELDS(LandmarkController)
    using Landmark = std::shared_ptr<LandmarkElement>;

    void Init() override;
    void SyncData() override { UpdateLandmarkAlarm(); }
    void Release() override;

    const std::vector<Landmark>& GetAcquireLandmark() const { return _acquired; }     ///< in the order they were won
    const std::vector<Landmark>& GetUnacquireLandmark() const { return _unacquired; } ///< in that of the table
    Landmark GetLandmarkElement(int id) const;
    bool IsAcquireLandmark(int id) const;
    /// Whether it stands in the world that is loaded, which may be a friend's.
    bool IsHaveLandmark(int id) const;
    Ref<LandmarkObject> GetLandmarkObject(int id) const;

    bool IsAbleGatchaPool() const { return !_GatchaPool().empty(); }
    /// Gives the player a landmark, drawn from those that the open areas have unlocked.
    void GatchaLandmark();
    /// Gives the player a landmark that was bought or mailed. `level` is only what its model shows: it begins at 1.
    void AddLandmark(int id, int level);
    /// Chooses one that can rise and leads the player there; the caller raises it. None when all are at their highest.
    Landmark LandMarkRandomLevelUp();
    /// What a new level of the camp brings: another landmark, else a level for one. Whether there was any.
    bool RewardCampLevel();
    /// Whether a level of the camp has brought nothing, though there is something to draw by now.
    bool IsDrawOwed() const;
    void UpdateLandmarkAlarm();

    /// Flies the camera to the landmark. False when it does not stand there.
    bool LookAt(int id) const;
    /// Shows the player one that has just been built, or has reached another level.
    static void ShowResult(Landmark landmark, Ref<Object> targetViewPivot, bool isLevelUp);

    // All go before the world is built anew; one of the others follows.
    void ReturnLandmark();
    void LoadHomeLandmark();
    void LoadFriendLandmark(const DataObject::LocalLandmark& record);
    void LoadDecoLandmark();

private:
    std::vector<int> _GatchaPool() const;
    void _Acquire(int id, int objectLevel);
    LandmarkObject& _ShowObject(const CSVData::LandmarkData& row, int level);
    Routine _Present(Landmark landmark, Ref<LandmarkObject> model);
    Routine _CoShowLevelUp(Landmark landmark);

    std::vector<Landmark> _acquired, _unacquired;
    std::map<int, Ref<LandmarkObject>> _dicLandmarkObject;
};
