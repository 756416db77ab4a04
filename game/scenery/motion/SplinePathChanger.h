#pragma once

#include "game/Engine.h"
#include "game/data/Enumerations.h"

#include <functional>
#include <optional>

/// Swaps a track, with what runs on it and its spots, for another when an area opens. It stands in the place that has
/// the track, which may be an earlier one.
class SplinePathChanger : public Component {
public:
    FIELDS(SplinePathChanger, changeCondition, conditionValue, basicPathObjs, changePathObjs, moveActorNavGroupId)

    UnlockCondition changeCondition = UnlockCondition::Area_Open;
    int conditionValue = 0;
    std::vector<Ref<Object>> basicPathObjs, changePathObjs;
    int moveActorNavGroupId = 0; ///< where those go on who were riding

    /// Tells those that wait for it.
    static void OnAreaOpen(int areaId);
    /// Shows the paths below a place as they are with those areas open: it also stands in the worlds of friends.
    static void ShowPaths(const Object& place, const std::function<bool(int areaId)>& isOpen);
    void DoChangePath();

private:
    void onStart() override;
    void _ShowPath(bool isChanged);

    std::optional<bool> _isChanged;
};
