/*
 * Extends the board editor with pictures: a click steps through tiles or objects, depending on
 * _setTileOn. It replaces the base's handling of clicks and adds to its showing of spaces, while
 * loading, saving and numbering stay with the base.
 */
#include "game/developer/boards/MakeEventGameBoard_New.h"

COMPONENT(MakeEventGameBoard_New)

void MakeEventGameBoard_New::OnClickChangeMode() {
    _setTileOn = !_setTileOn;
    modeText->setText(_setTileOn ? "타일 설치" : "오브젝트 설치");
}

void MakeEventGameBoard_New::_OnClickSpace(int cell) {
    _setTileOn ? _ChangeTile(cell) : _ChangeObject(_path->at(cell));
    _UpdatePath();
}

/// A tile after the last one clears the space.
void MakeEventGameBoard_New::_ChangeTile(int cell) {
    BoardSpace& space = _path->at(cell);
    // Start and goal tiles fail the comparison below, so one click takes such a space off the
    // path.
    if (!space.isOnPath())
        _path->add(cell);
    else if (space.tileType < BoardPath::startType && space.tileType + 1 < int(tileSprite.size()) - 2)
        space.tileType++;
    else
        _path->remove(cell);
}

void MakeEventGameBoard_New::_ChangeObject(BoardSpace& space) const {
    if (!space.isOnPath()) return;
    if (space.objType == BoardPath::goalType)
        space.objType = 0;
    else if (++space.objType < BoardPath::startType && space.objType > int(objSprite.size()) - 2)
        space.objType = BoardPath::startType;
}

static Asset<Sprite> spriteOf(const std::vector<Asset<Sprite>>& sprites, int type) {
    if (type == 0 || sprites.empty()) return {};
    if (type == BoardPath::startType) return sprites.front();
    // The first sprite is the start and the last one the goal, which also stands in for types
    // beyond the list.
    return type == BoardPath::goalType || size_t(type) >= sprites.size() ? sprites.back() : sprites[size_t(type)];
}

void MakeEventGameBoard_New::_ShowSpace(Object& slot, const BoardSpace& space) {
    MakeEventGameBoard::_ShowSpace(slot, space);
    auto show = [&](const char* name, Asset<Sprite> sprite) {
        // Must read the sprite before the next line moves it away.
        slot.find(name)->setShown(bool(sprite));
        slot.find(name)->get<Image>()->setSprite(std::move(sprite));
    };
    show("tileImage", spriteOf(tileSprite, space.tileType));
    show("objImage", spriteOf(objSprite, space.objType));
}
