/*
 * Shows the travelers of the Normal grade on its cards, in an order shuffled once, in an endless
 * loop that starts when the component is enabled.
 */
#include "game/events/cards/CardParade.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/Util.h"
#include "game/minigames/widgets/EventMatchCard.h"

COMPONENT(CardParade)

/// Nobody comes twice before all have come.
Routine CardParade::_Turn() {
    const auto& rows = CSVDataManager::Instance().GetTravelers(DefsValue::E_TravelerGrade::Normal);
    std::vector<const CSVData::TravelerData*> travelers(rows.begin(), rows.end());
    Pebblestone::Util::Shuffle(travelers);
    for (size_t turn = 0;; turn++) {
        EventMatchCard& card = *cards[turn % cards.size()];
        // The first round shows its cards without a wait. With 3 cards, turn 3 is the first to
        // hide one, card 0, before giving it a new face.
        if (turn >= cards.size()) {
            co_await gameSeconds(1.1);
            card.DoHideRotate();
            co_await gameSeconds(card.rotateTime);
        }
        auto* traveler = travelers[turn % travelers.size()];
        card.Init(traveler->id, Event_MatchCard_SpecialType::None, traveler->UiIcon());
        card.DoShowRotate();
    }
}
