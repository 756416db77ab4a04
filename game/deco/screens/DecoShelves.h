#pragma once

#include "game/Engine.h"
#include "game/data/Enumerations.h"
#include "game/ui/widgets/lists/CustomScrollRect.h"

#include <functional>
#include <set>

class DecoTile;
namespace CSVData {
struct DecoObjectData;
}

/// Decorations below the headings of their categories, each of which a tap folds away. A strip of the categories leads
/// to them, and tells where something is new or at work: `deco-shelves`.
class DecoShelves : public Component {
public:
    FIELDS(DecoShelves, tab, shelf, list, emptyTxt)
    using Row = const CSVData::DecoObjectData*;

    /// Within a category they keep their order.
    void show(const std::vector<Row>& rows, const std::function<void(DecoTile&, const CSVData::DecoObjectData&)>& fill);
    /// Scrolls to the top, and shows the marks of new things again.
    void beginAnew();
    /// Puts a sign on the category of that decoration, until the next `show`.
    void markWork(Row row, const char* sprite);
    /// Below the category of that decoration, until the next `show`.
    void showRecipeBar(Row row, int recipeId);

private:
    void _GoTo(DecoObjectType category);

    Ref<Object> tab, shelf, emptyTxt;
    Ref<CustomScrollRect> list;
    std::set<DecoObjectType> _visited; ///< categories that the strip has led to
};
