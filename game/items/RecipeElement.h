/*
 * Declares an inventory element that stands for a recipe and holds two rows, its own and that of
 * the decoration. Init fills both and reads the new mark.
 */
#pragma once

#include "engine/fields/Found.h"
#include "game/data/Enumerations.h"
#include "game/items/ItemElement.h"

namespace CSVData {
struct DecoObjectData;
struct DecoRecipeData;
} // namespace CSVData

/// The knowledge of how to make a decoration.
class RecipeElement : public ItemElement {
public:
    RecipeElement() = default;
    // During construction this calls the Init of this very class, even when a derived one
    // overrides it.
    RecipeElement(int id, int count) { Init(id, count); }

    using ItemElement::Init;
    void Init(int id, int count) override;
    Phrase GetName() const override;
    Asset<Sprite> GetIcon() const override;
    DecoObjectType GetDecoObjectType() const;
    /// What the player gets for that many when it is known already.
    BigInteger DuplicateGold(int count) const;
    void UpdateNewMark() override { SetNewMark(true); }
    void RemoveNewMark() override { SetNewMark(false); }

    Found<CSVData::DecoRecipeData> TableData() const { return _tableData; }
    Found<CSVData::DecoObjectData> ObjectTableData() const { return _objectTableData; }

    // A copy of the stored flag; UpdateNewMark and RemoveNewMark change both together, while a
    // direct write would miss the store.
    bool isNewRecipe = false;

private:
    void SetNewMark(bool isNew);
    // Contains the id, so the base's Init has to run before the mark is read.
    std::string NewMarkKey() const { return "DecoRecipeNewMark_" + std::to_string(_id); }

    Found<CSVData::DecoRecipeData> _tableData;
    Found<CSVData::DecoObjectData> _objectTableData;
};
