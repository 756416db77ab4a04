#pragma once

#include "engine/motion/Motion.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "game/Engine.h"
#include "game/data/Enumerations.h"

/// A card that can be turned, of a traveler or a special one: `match-card`. The rules are its owner's.
class EventMatchCard : public Component, public PressHandler {
public:
    FIELDS(EventMatchCard, rotateTime, turning, front, back, picture, specialMark)

    int characterId = -1;
    Event_MatchCard_SpecialType type{};
    bool isMatched = false;
    int column = 0, row = 0; ///< on its table
    float rotateTime = 0.5f;
    Callback<void(EventMatchCard&)> tapped; ///< only while it lies face down

    /// Face down, and as if nothing had happened to it.
    void Init(int travelerId, Event_MatchCard_SpecialType specialType, Asset<Sprite> icon);
    /// Changes the back that its template gives it: a style of panels, and what stands in the middle.
    void SetBack(const std::string& style, Asset<Sprite> mark);
    void DoShowCard();
    void DoShowRotate() { _Turn(true); }
    void DoHideRotate() { _Turn(false); }
    bool IsFaceUp() const { return _isFaceUp; }

    void onPointerDown(const Pointer&) override;

private:
    void _Turn(bool faceUp);
    void _ShowTurn(float share);

    Ref<Object> turning, front, back, specialMark;
    Ref<Image> picture;

    bool _isFaceUp = false;
    float _turned = 0; ///< from 0, face down, to 1
    Motion _flip;
};
