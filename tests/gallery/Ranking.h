#pragma once

#include "game/ui/widgets/buttons/MoveFuncButton.h"
#include "game/ui/widgets/lists/InfiniteScrollRect.h"

/// Ten thousand players, and buttons that are out of the way while a finger goes through them.
class Ranking : public Component {
public:
    FIELDS(Ranking, ranks, buttons)
    OPERATIONS(Ranking, goTo)

    void goTo(int index) { ranks->VerticalMoveToIndex(index, true); }

protected:
    void onEnable() override;

private:
    Ref<InfiniteScrollRect> ranks;
    Ref<MoveFuncButton> buttons;
};
