#pragma once

#include "engine/math/Color.h"
#include "game/Engine.h"

/// A space as it stands on the stage: `board-space`.
class EventBoardSpace : public Component {
public:
    FIELDS(EventBoardSpace, floor, paper, lidPaper)

    void SetSpaceSprite(Color color);
    void SetBoxColor(Color color);
    /// Shows its box open, if it has one. With `isNow` it opens only now.
    void ShowGetRewardInfo(bool isNow);
    void DoDownSpaceAction(); ///< under the foot of the piece

private:
    Ref<Object> floor;
    OptionalRef<Object> paper, lidPaper;
};
