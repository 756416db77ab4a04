#pragma once

#include "game/Engine.h"

class EventMatchCard;

/// Cards that turn by themselves, one after another, to show who comes: `card-parade`.
class CardParade : public Component {
public:
    FIELDS(CardParade, cards)

protected:
    void onEnable() override { _Turn(); }

private:
    Routine _Turn();

    std::vector<Ref<EventMatchCard>> cards;
};
