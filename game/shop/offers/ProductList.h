#pragma once

#include "game/Engine.h"
#include "game/data/tables/Rows.h"

/// What an offer holds, a line for each thing: `product-list`.
class ProductList : public Component {
public:
    FIELDS(ProductList, line)
    void show(const CSVData::Rows<CSVData::ShopProductData>& products);

private:
    Ref<Object> line; ///< the first
};
