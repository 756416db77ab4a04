#pragma once

#include "game/Engine.h"

#include <functional>
#include <map>

class DecoTile;
namespace engine {
class ScrollView;
}
namespace CSVData {
struct DecoObjectData;
}

/// Decorations below the headings of their categories, each of which a tap folds away: `deco-shelves`.
class DecoShelves : public Component {
public:
    FIELDS(DecoShelves, shelf, emptyTxt)
    using Row = const CSVData::DecoObjectData*;

    /// Within a category they keep their order.
    void show(const std::vector<Row>& rows, const std::function<void(DecoTile&, const CSVData::DecoObjectData&)>& fill);
    void toTop();
    /// Beside the heading above that decoration, until the next `show`.
    void markHeading(Row row, const char* sprite);
    /// Below the category of that decoration, until the next `show`.
    void showRecipeBar(Row row, int recipeId);

private:
    Ref<Object> shelf, emptyTxt;
    std::map<Row, Ref<Object>> _shelfOf;
};
