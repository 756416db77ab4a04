/*
 * Tells the list how many players there are when it is enabled, and then moves it to the index
 * asked for.
 */
#pragma once

#include "game/ui/widgets/lists/InfiniteScrollRect.h"

/// Ten thousand players.
class Ranking : public Component {
public:
    FIELDS(Ranking, ranks)
    OPERATIONS(Ranking, goTo)

    void goTo(int index) { ranks->VerticalMoveToIndex(index, true); }

protected:
    void onEnable() override { ranks->Init(players); }

private:
    static constexpr int players = 10000;

    Ref<InfiniteScrollRect> ranks;
};
