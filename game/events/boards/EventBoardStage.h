#pragma once

#include "engine/content/Palette.h"
#include "engine/fields/Name.h"
#include "engine/motion/Motion.h"
#include "engine/template/Template.h"
#include "game/Engine.h"
#include "game/events/boards/DiceBoard.h"

class EventBoardDie;
class EventBoardSpace;
class PreviewActor;

/// A board of dice in 3D: its land, its spaces and the piece. Camera and light are those of the stage around it.
class EventBoardStage : public Component {
public:
    FIELDS(EventBoardStage, startSpace, normalSpace, randomSpace, eventSpace, endBoardSpace, strips, bridge, tuft, low,
           tall, onWater, looks, boxes, spacing, isRound, margin, ahead, boardCharacter, die)

    /// May be called again for another board.
    void Build(const DiceBoard& board);
    void ShowBox(const DiceBoard::Space& space); ///< in the colour of its grade
    EventBoardSpace& Space(int order) const { return *_spaces.at(size_t(order - 1)); }
    Vec3 PlaceOf(int order) const; ///< on the stage

    Vec3 CharacterPlace() const;
    void PlaceCharacter(int order);
    /// Moves the figure to a space; a flight is the higher the further it leads. Answers how many seconds it takes.
    float MoveCharacter(int order, bool isFlight);
    void Rest(); ///< it turns to the player
    void PlayCharacter(Name animation);
    EventBoardDie& Die() const { return *_die; }

    // The view follows the piece, and a finger.
    void Scroll(float rows);
    void ScrollTo(int order, float seconds);

protected:
    void onFrame() override;

private:
    struct Cell {
        int column, row;
    };
    Vec3 _PlaceOf(Cell cell) const;
    void _Put(const Asset<Template>& thing, Vec3 place, float turn = 0);
    void _PutSpace(const DiceBoard& board, const DiceBoard::Space& space);
    void _PutLand(const DiceBoard& board);
    void _PutBackground(const std::string& name);
    float _Limited(float row) const;

    Asset<Template> startSpace, normalSpace, randomSpace, eventSpace, endBoardSpace;
    std::vector<Asset<Template>> strips;             ///< land for a row of one space, of two …
    Asset<Template> bridge, tuft;                    ///< between two rows, and between neighbours in one
    std::vector<Asset<Template>> low, tall, onWater; ///< what stands beside the way
    std::vector<PaletteColor> looks, boxes;          ///< of floors; of gifts by their grade
    Vec2 spacing{1.6f, 2.5f};
    bool isRound = false;
    float margin = 0.6f; ///< seen on either side
    float ahead = 1;     ///< how many rows above the piece the view has its middle
    Asset<Template> boardCharacter, die;

    std::vector<Ref<EventBoardSpace>> _spaces;
    std::vector<Cell> _cells;
    int _columns = 0, _rows = 0;
    Ref<Object> _background;
    Ref<PreviewActor> _character;
    Ref<EventBoardDie> _die; ///< before the camera
    float _row = 0;          ///< in the middle of the view
    Motion _scrolling;
};
