/*
 * Shows one card and turns it by squeezing its width to nothing and out again. Taps go to the
 * owner, which decides whether to turn it.
 */
#include "game/minigames/widgets/EventMatchCard.h"

#include "engine/ui/Panel.h"

#include <cmath>

COMPONENT(EventMatchCard)

void EventMatchCard::Init(int travelerId, Event_MatchCard_SpecialType specialType, Asset<Sprite> icon) {
    characterId = travelerId;
    type = specialType;
    isMatched = _isFaceUp = false;
    _flip.kill();
    // A collected card comes back faded, enlarged and closed to touch, perhaps still in motion, so
    // all of that is undone here.
    killMotions(this);
    transform().setLocalScale(1);
    get<CanvasGroup>()->setAlpha(1);
    get<CanvasGroup>()->setTouchable(true);
    picture->setSprite(icon);
    specialMark->setShown(type != Event_MatchCard_SpecialType::None);
    _ShowTurn(0);
}

void EventMatchCard::SetBack(const std::string& style, Asset<Sprite> mark) {
    back->get<Panel>()->setStyle(style);
    back->find<Image>()->setSprite(std::move(mark));
}

void EventMatchCard::DoShowCard() {
    object().show();
    transform().setLocalScale(0);
    scale(this, 1.0f, 0.3f).ease(Ease::OutBack);
}

void EventMatchCard::onPointerDown(const Pointer&) {
    if (!_isFaceUp) tapped(*this);
}

/// Quick to show its face and slow to hide it: a short turn still lets one take it in.
void EventMatchCard::_Turn(bool faceUp) {
    _isFaceUp = faceUp;
    _flip.kill();
    _flip = animate(_turned, faceUp, rotateTime, this, &EventMatchCard::_ShowTurn)
                .ease(faceUp ? Ease::OutQuart : Ease::InQuart);
}

// A share of 0.25 shows the back at half width, 0.75 the face at half width. The sides change at
// 0.5, where the width is 0.
void EventMatchCard::_ShowTurn(float share) {
    _turned = share;
    turning->transform().setLocalScale({std::abs(1 - 2 * share), 1, 1});
    front->setShown(share > 0.5f);
    back->setShown(share <= 0.5f);
}
