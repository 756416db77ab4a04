#pragma once

#include "game/ui/widgets/drag/CommonDragRatePanel.h"
#include "game/ui/widgets/drag/CommonMovePath.h"

/// Lets one drag move several things, each along its own path.
class CommonMovePathPanel : public Component {
public:
    FIELDS(CommonMovePathPanel, dragRatePanel, moveSpeed, movePaths, testObj)

    void Init(); ///< by itself, when it is first seen
    void StartMove();
    void DoMove(float rate);
    void EndMove();

protected:
    void onStart() override { Init(); }

private:
    Ref<CommonDragRatePanel> dragRatePanel;
    float moveSpeed = 15;
    std::vector<Ref<CommonMovePath>> movePaths;
    std::vector<Ref<Object>> testObj; ///< a thing for each path
};
