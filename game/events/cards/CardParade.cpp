#include "game/events/cards/CardParade.h"

#include "game/data/CSVDataManager.h"
#include "game/data/Draw.h"
#include "game/data/tables/TravelerData.h"
#include "game/minigames/widgets/EventMatchCard.h"

COMPONENT(CardParade)

Routine CardParade::_Turn() {
    const auto& travelers = CSVDataManager::Instance().GetTravelers(DefsValue::E_TravelerGrade::Normal);
    for (size_t next = 0;; next = (next + 1) % cards.size()) {
        EventMatchCard& card = *cards[next];
        if (card.IsFaceUp()) {
            card.DoHideRotate();
            co_await gameSeconds(card.rotateTime);
        }
        auto* traveler = drawEvenly(travelers);
        card.Init(traveler->id, Event_MatchCard_SpecialType::None, traveler->UiIcon());
        card.DoShowRotate();
        co_await gameSeconds(1.1);
    }
}
