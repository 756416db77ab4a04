#pragma once

#include "game/Engine.h"
#include "game/data/tables/Rows.h"

/// The picture of a puzzle, cut into its pieces, of which the missing ones are veiled: `puzzle-box`. Pieces count
/// from 1.
class PersonalPuzzleBox : public Component {
public:
    FIELDS(PersonalPuzzleBox, piece, whole)

    void Init(const CSVData::PersonalEventData& puzzle);
    Object& Piece(int number) const { return *_pieces.at(size_t(number - 1)); }
    void Unveil(int number) { Piece(number).find("veil")->hide(); }

private:
    Ref<Object> piece; ///< the first
    Ref<Object> whole; ///< without its cuts, once no piece is missing
    std::vector<Ref<Object>> _pieces;
};
