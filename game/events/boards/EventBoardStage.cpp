/*
 * Builds a board in 3D and moves the piece, the die and the view over it. Build comes first: it
 * fills _cells, from which PlaceOf finds each space, and then sets out background, land, spaces
 * and piece. Both _cells and _spaces are indexed by order - 1. Scrolling only changes _row, and
 * onFrame places the camera by it.
 */
#include "game/events/boards/EventBoardStage.h"

#include "engine/motion/Motion.h"
#include "engine/render/Camera.h"
#include "game/actors/models/PreviewActor.h"
#include "game/events/boards/EventBoardBackground.h"
#include "game/events/boards/EventBoardDie.h"
#include "game/events/boards/EventBoardSpace.h"

#include <cmath>
#include <set>

COMPONENT(EventBoardStage)

/// A round board has its corners drawn in, until its edge is an ellipse.
Vec3 EventBoardStage::_PlaceOf(Cell cell) const {
    // From here a place runs from -1 to 1 both ways. Rounding draws the corner {1, 1} in to about
    // {0.71, 0.71} and leaves {1, 0} as it is. A board needs two columns and two rows at least, or
    // half would be 0 in the division.
    Vec2 half{float(_columns - 1) / 2, float(_rows - 1) / 2};
    Vec2 place = (Vec2{float(cell.column), float(cell.row)} - half) / half;
    Vec2 round{place.x * std::sqrt(1 - place.y * place.y / 2), place.y * std::sqrt(1 - place.x * place.x / 2)};
    if (isRound) place = round;
    return {place.x * half.x * spacing.x, 0, (place.y + 1) * half.y * spacing.y};
}
Vec3 EventBoardStage::PlaceOf(int order) const { return _PlaceOf(_cells.at(size_t(order - 1))); }

void EventBoardStage::_Put(const Asset<Template>& thing, Vec3 place, float turn) {
    Object& made = thing->make(&object());
    made.transform().setLocalPosition(place);
    // Added to the template's own angles, which are kept.
    made.transform().setLocalAngles(made.transform().localAngles() + Vec3{0, turn, 0});
}

void EventBoardStage::Build(const DiceBoard& board) {
    // The die and the background hang elsewhere and survive this. The die serves later boards too,
    // and _PutBackground replaces the other.
    object().destroyChildren();
    _spaces.clear();
    _cells.clear();
    _columns = board.Columns();
    _rows = board.Rows();
    // Filled before anything is placed, because land and spaces look up their places here. The
    // spaces must come in their order.
    for (auto& space : board.Spaces()) _cells.push_back({space.column, space.row});
    _PutBackground(board.Background());
    if (!strips.empty()) _PutLand(board);
    for (auto& space : board.Spaces()) _PutSpace(board, space);

    _character = &boardCharacter->make(&object()).add<PreviewActor>();
    _character->startRot = {0, 180, 0};
    _character->startScale = {0.78f, 0.78f, 0.78f};
    _character->Init();
    PlaceCharacter(board.Position());
    // Reaches only what is there by now, so it follows the last child.
    object().setLayerOfAll(uiLayer);
    if (!_die) {
        // Hangs beside the camera on the parent that onFrame moves, and so stays in view while the
        // board scrolls.
        _die = &die->make<EventBoardDie>(object().parent()->find<Camera>()->object().parent());
        _die->object().setLayerOfAll(uiLayer);
        _die->transform().setLocalPosition({0, 0.5f, -10});
        _die->object().hide();
    }
    ScrollTo(board.Position(), 0);
}

void EventBoardStage::_PutSpace(const DiceBoard& board, const DiceBoard::Space& space) {
    // In the order of the types, which count from 1: type 1 takes startSpace and type 5
    // endBoardSpace.
    const Asset<Template>* kinds[] = {&startSpace, &normalSpace, &randomSpace, &eventSpace, &endBoardSpace};
    auto& made = (*kinds[int(space.type) - 1])->make<EventBoardSpace>(&object());
    made.transform().setLocalPosition(PlaceOf(space.order));
    made.SetSpaceSprite(looks[size_t(space.look) % looks.size()]);
    if (board.IsTaken(space.order)) made.ShowGetRewardInfo(false);
    // Must be in the list before ShowBox looks it up by its order.
    _spaces.emplace_back(&made);
    ShowBox(space);
}

void EventBoardStage::ShowBox(const DiceBoard::Space& space) {
    // Grades beyond the last colour share it: with four colours, grade 6 takes the one at index 3.
    Space(space.order).SetBoxColor(boxes[std::min(size_t(space.reward.grade), boxes.size() - 1)]);
}

void EventBoardStage::_PutBackground(const std::string& name) {
    if (_background) _background->destroyNow();
    auto& background = Asset<Template>::find(name)->make<EventBoardBackground>(object().parent());
    _background = &background.object();
    _background->setLayerOfAll(uiLayer);
    Ref<Camera> camera = object().parent()->find<Camera>();
    camera->ambient = background.ambient;
    camera->background = background.far;
}

/// Each row is an island that reaches one cell beyond the way, where things stand: low ones before a space, which
/// players count.
void EventBoardStage::_PutLand(const DiceBoard& board) {
    // Starting from the step, each board begins with another thing, yet looks the same whenever it
    // is rebuilt.
    size_t thing = size_t(board.Step());
    auto next = [&](auto& things) -> auto& { return things[thing++ % things.size()]; };
    auto isSpace = [&](int column, int row) {
        return std::ranges::any_of(_cells, [&](Cell cell) { return cell.column == column && cell.row == row; });
    };
    for (int row = 0; row < _rows; row++) {
        std::set<int> columns;
        for (Cell cell : _cells)
            if (cell.row == row) columns.insert(cell.column);
        if (columns.empty()) continue;
        int first = std::max(*columns.begin() - 1, 0), last = std::min(*columns.rbegin() + 1, _columns - 1);
        int to = first;
        do { // a long row is made of several strips, which overlap
            int from = to;
            // The strip at index n spans n + 1 cells. With four strips, a row from 0 to 5 gets one
            // from 0 to 3 and one from 3 to 5. A row of several cells needs at least two strips,
            // or `to` would not advance.
            to = std::min(from + int(strips.size()) - 1, last);
            _Put(strips[size_t(to - from)], (_PlaceOf({from, row}) + _PlaceOf({to, row})) / 2, row % 2 ? 180 : 0);
        } while (to < last);
        for (int column = first; column < last; column++)
            _Put(tuft,
                 (_PlaceOf({column, row}) + _PlaceOf({column + 1, row})) / 2 + Vec3{0, 0, column % 2 ? 0.56f : -0.56f});
        for (int column = 0; column < _columns; column++)
            if (!isSpace(column, row)) {
                // Beyond the ends of the island a thing stands in the water and comes from another
                // list.
                bool isLand = column >= first && column <= last;
                auto& things = !isLand ? onWater : isSpace(column, row + 1) ? low : tall;
                _Put(next(things), _PlaceOf({column, row}), float(thing * 37 % 60) - 30);
            }
    }
    // A bridge lies halfway between two spaces in a row of the way, wherever it changes to another
    // row of the board.
    for (size_t i = 1; i < _cells.size(); i++)
        if (_cells[i].row != _cells[i - 1].row) _Put(bridge, (_PlaceOf(_cells[i]) + _PlaceOf(_cells[i - 1])) / 2);
}

// The piece

Vec3 EventBoardStage::CharacterPlace() const { return _character->transform().localPosition(); }

void EventBoardStage::PlaceCharacter(int order) {
    _character->transform().setLocalPosition(PlaceOf(order) + Vec3{0, 0.08f, -0.12f});
}

float EventBoardStage::MoveCharacter(int order, bool isFlight) {
    constexpr float oneMoveTime = 0.5f, oneMoveJumpH = 0.7f;
    Vec3 from = _character->transform().localPosition(), to = PlaceOf(order) + Vec3{0, 0.08f, -0.12f}, way = to - from;
    float cells = std::fabs(way.x) / spacing.x + std::fabs(way.z) / spacing.y;
    // A longer flight is higher and slower: 4 cells give (4 + 2) / 2 = 3, so 2.1 high in 1.5
    // seconds. A step has size 1 and takes 0.5.
    float size = isFlight ? std::max(std::floor((std::round(cells) + 2) / 2), 1.f) : 1;
    // A jump almost on the spot has no direction to turn to.
    if (length(way) > 0.5f) rotate(_character, {0, std::atan2(way.x, way.z) / degrees, 0}, 0.12f);
    jump(_character, to, oneMoveJumpH * size, oneMoveTime * size)
        .ease(Ease::Linear)
        .then([space = _spaces.at(size_t(order - 1))] {
            // The space may be gone by the time the piece comes down.
            if (space) space->DoDownSpaceAction();
        });
    PlayCharacter("Hop");
    return oneMoveTime * size;
}

// Back to the angle the piece had in Build.
void EventBoardStage::Rest() { rotate(_character, {0, 180, 0}, 0.3f); }

void EventBoardStage::PlayCharacter(Name animation) { _character->PlayAnimation(animation); }

// The view

float EventBoardStage::_Limited(float row) const {
    // With `ahead` at 1, ten rows let the view go from 1.8 to 6.6. Five rows would give 1.8 to
    // 1.6, so the view stays fixed near the middle, at 2.4.
    float low = ahead + 0.8f, high = float(_rows) - 2.4f - ahead;
    return low < high ? std::clamp(row, low, high) : float(_rows - 1) / 2 + 0.4f;
}

void EventBoardStage::Scroll(float rows) {
    // A scroll still running would overwrite the drag in its next frame.
    _scrolling.kill();
    _row = _Limited(_row + rows);
}

void EventBoardStage::ScrollTo(int order, float seconds) {
    _scrolling.kill();
    // Looks some rows beyond the space, so that more of the way to come is seen.
    float row = _Limited(float(_cells.at(size_t(order - 1)).row) + ahead);
    if (seconds <= 0)
        _row = row;
    else
        _scrolling = animate(_row, row, seconds, this, [this](float now) { _row = now; }).ease(Ease::OutCubic);
}

/// As near as the width of the board allows.
void EventBoardStage::onFrame() {
    if (_cells.empty()) return;
    Ref<Camera> camera = object().parent()->find<Camera>();
    Vec2 pixels = camera->pixels();
    float width = float(_columns) / 2 * spacing.x + margin;
    // Half the width seen at a distance of 1, so a half width of 3 and a side of 0.3 put the
    // camera 10 away. The cap of 0.6 keeps it from coming nearer on wide screens.
    float side = std::tan(camera->fieldOfView / 2 * degrees) * std::min(pixels.x / pixels.y, 0.6f);
    camera->object().transform().setLocalPosition({0, 0, -width / side});
    camera->object().parent()->transform().setLocalPosition({0, 0, _row * spacing.y});
}
