#pragma once

#include "engine/math/Random.h"
#include "game/minigames/widgets/EventMatchCard.h"
#include "game/minigames/widgets/EventShootingStar.h"
#include "game/minigames/widgets/PressArea.h"

#include <deque>

// Players of the games that events have, too. They see what the screen shows, and press it. Each turn of theirs takes a
// while, for which they `wait`.

inline void press(Object& object) { object.get<PressArea>()->onPointerDown({}); }

/// Heads for the lowest star, and needs so long after each turn.
struct StarCatcher {
    Object& field;
    std::function<void(float)> wait;
    float reaction;

    void turn() const {
        Transform& walker = field.find("gamePlayer")->transform();
        float basket = field.find("basketRectTr")->transform().position().y, x = walker.place().x;
        Ref<EventShootingStar> lowest;
        for (auto& star : field.findAll<EventShootingStar>(Hidden::Skip))
            if (float y = star->transform().position().y;
                y > basket && (!lowest || y < lowest->transform().position().y))
                lowest = star;
        if (!lowest) return;
        float at = lowest->transform().place().x;
        bool goesLeft = at < x;
        if (lowest->GetStarType() == Event_ShootingStarType::Trash) goesLeft = std::abs(at) > 150 ? at > 0 : !goesLeft;
        if (goesLeft == field.find("leftMarkAniObj")->shown()) return;
        press(*field.find("turnBtn"));
        wait(reaction);
    }
};

/// Keeps the last so many cards in mind, and needs 0.4 s for a tap.
struct CardMatcher {
    Object& table;
    std::function<void(float)> wait;
    size_t memory;
    std::deque<Ref<EventMatchCard>> known = {};

    void turn() {
        std::erase_if(known, [](auto& card) { return card->isMatched; });
        auto paired = std::ranges::find_if(known, [&](auto& card) { return bool(partnerOf(card)); });
        Ref<EventMatchCard> first = paired != known.end() ? *paired : unknown();
        if (!first || !open(first) || first->isMatched) return;
        if (auto second = partnerOf(first) ? partnerOf(first) : unknown()) open(second);
        wait(0.55f);
    }

private:
    bool open(Ref<EventMatchCard> card) {
        wait(0.4f);
        card->onPointerDown({});
        if (!card->IsFaceUp()) return false;
        std::erase(known, card);
        known.push_back(card);
        if (known.size() > memory) known.pop_front();
        return true;
    }
    Ref<EventMatchCard> partnerOf(Ref<EventMatchCard> card) const {
        for (auto& other : known)
            if (other != card && other->characterId == card->characterId) return other;
        return nullptr;
    }
    Ref<EventMatchCard> unknown() const {
        auto cards = table.findAll<EventMatchCard>();
        std::erase_if(cards, [&](auto& card) { return card->isMatched || std::ranges::count(known, card); });
        return cards.empty() ? nullptr : cards[size_t(engine::dice().below(int(cards.size())))];
    }
};
