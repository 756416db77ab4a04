#include "game/events/cards/CardParade.h"

#include "game/data/CSVDataManager.h"
#include "game/data/Draw.h"
#include "game/data/tables/TravelerData.h"
#include "game/minigames/widgets/EventMatchCard.h"

COMPONENT(CardParade)

void CardParade::_Draw(EventMatchCard& card) {
    auto* traveler = drawEvenly(CSVDataManager::Instance().GetTravelers(DefsValue::E_TravelerGrade::Normal));
    card.Init(traveler->id, Event_MatchCard_SpecialType::None, traveler->UiIcon());
}

Routine CardParade::_Turn() {
    for (auto& card : cards) {
        _Draw(*card);
        card->DoShowRotate();
    }
    for (size_t next = 0;; next = (next + 1) % cards.size()) {
        EventMatchCard& card = *cards[next];
        co_await gameSeconds(1.1);
        card.DoHideRotate();
        co_await gameSeconds(card.rotateTime);
        _Draw(card);
        card.DoShowRotate();
    }
}
