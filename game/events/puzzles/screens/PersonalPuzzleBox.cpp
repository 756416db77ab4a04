/*
 * Shows a puzzle as a grid of slots that each frame one part of the same picture, with a veil over
 * those the player lacks. The cuts are fractions of the picture with y growing upwards, listed
 * from the top left, so that an index plus 1 is the number of a piece.
 */
#include "game/events/puzzles/screens/PersonalPuzzleBox.h"

#include "engine/ui/Image.h"
#include "game/events/puzzles/PersonalEventController.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(PersonalPuzzleBox)

/// The corners of each, as parts of the picture.
static std::vector<std::pair<Vec2, Vec2>> cutInto(int pieces) {
    // Ten pieces lie as 3 + 4 + 3; any other count is laid out as five, 2 + 3.
    std::vector<int> rows = pieces == 10 ? std::vector{3, 4, 3} : std::vector{2, 3};
    std::vector<std::pair<Vec2, Vec2>> cuts;
    float height = 1 / float(rows.size()), top = 1;
    for (int count : rows) {
        for (int column = 0; column < count; column++)
            cuts.push_back({{float(column) / float(count), top - height}, {float(column + 1) / float(count), top}});
        top -= height;
    }
    return cuts;
}

void PersonalPuzzleBox::Init(const CSVData::PersonalEventData& puzzle) {
    auto cuts = cutInto(PersonalEventController::PiecesOf(puzzle));
    bool isDone = PersonalEventController::IsOver(puzzle);
    whole->setShown(isDone || PersonalEventController::StateOf(puzzle) == PersonalEventController::State::Ready);
    whole->find<Image>()->setSprite(PersonalEventController::PictureOf(puzzle));
    _pieces.clear();
    showSlots(*piece, int(cuts.size()), [&](Object& slot, int index) {
        auto [low, high] = cuts[size_t(index)];
        Vec2 size = high - low;
        slot.transform().setAnchors(low, high);
        auto picture = slot.find<Image>();
        picture->setSprite(PersonalEventController::PictureOf(puzzle));
        // The picture is stretched beyond its slot until it covers the whole box again. Piece 1 of
        // 10 has low (0, 2/3) and size (1/3, 1/3), which gives anchors from (0, -2) to (3, 1).
        picture->transform().setAnchors({-low.x / size.x, -low.y / size.y},
                                        {(1 - low.x) / size.x, (1 - low.y) / size.y});
        slot.find("veil")->setShown(!isDone && !PersonalEventController::HasPiece(puzzle, index + 1));
        _pieces.emplace_back(&slot);
    });
}
