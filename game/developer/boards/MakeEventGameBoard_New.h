#pragma once

#include "engine/ui/Image.h"
#include "game/developer/boards/MakeEventGameBoard.h"

/// The same for boards with a tile and a thing on each of their spaces: `./play --scene MapToolTilesScene`.
class MakeEventGameBoard_New : public MakeEventGameBoard {
public:
    FIELDS(MakeEventGameBoard_New, tileSprite, objSprite, modeText)
    OPERATIONS(MakeEventGameBoard_New, OnClickChangeMode)

    void OnClickChangeMode(); ///< from tiles to things, and back

protected:
    void _OnClickSpace(int cell) override;
    void _ShowSpace(Object& slot, const BoardSpace& space) override;
    bool _HasPictures() const override { return true; }

private:
    void _ChangeTile(int cell);
    void _ChangeObject(BoardSpace& space) const;

    std::vector<Asset<Sprite>> tileSprite, objSprite; ///< that of the start comes first, that of the goal last
    Ref<Text> modeText;
    bool _setTileOn = true;
};
