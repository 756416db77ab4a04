#pragma once

#include "engine/object/Hold.h"
#include "game/Engine.h"

/// Where a game is played in the world. The screens find it by its tag.
class MiniGameBaseSpot : public Component {
public:
    FIELDS(MiniGameBaseSpot, originSpots, stage)

    /// The place is the game's while this is held. Travelers who are near, and the host, are away, and nothing that the
    /// player has put there hides it.
    Hold Occupy(int hostId = 0);
    void StopOriginSpots();
    void ResumeOriginSpots();

private:
    std::vector<Ref<Object>> originSpots; ///< what makes way for the game
    std::vector<Ref<Object>> stage;       ///< where it is played
};

class MiniGameFishSpot : public MiniGameBaseSpot {
public:
    FIELDS(MiniGameFishSpot, fishTr, biteTr)

    Ref<Object> fishTr; ///< where the angler stands
    Ref<Object> biteTr; ///< where fish leap
};

class MiniGamePuddingSpot : public MiniGameBaseSpot {
public:
    FIELDS(MiniGamePuddingSpot, sitPosTr, waitPosTr, outPosTr, puddingEndPosTr, viewTr, endViewTr, fov)

    void LookFrom(const Object& view) const;

    std::vector<Ref<Object>> sitPosTr, waitPosTr, outPosTr; ///< one of each for either seat
    Ref<Object> puddingEndPosTr, viewTr, endViewTr;
    float fov = 40;
};
