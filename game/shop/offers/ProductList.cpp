/*
 * Lays out a line for each product, with its slot, its name and, where the row has one, a
 * description. For a letter that would keep a lent guest, noteOn swaps that description for a
 * note.
 */
#include "game/shop/offers/ProductList.h"

#include "game/data/tables/ShopProductData.h"
#include "game/framework/localization/LocalFont.h"
#include "game/shop/screens/PackageRewardSlot.h"
#include "game/travelers/GuestLetters.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(ProductList)

/// A letter to a guest whom an event has lent is never seen: the guest stays.
static std::string noteOn(const CSVData::ShopProductData& product) {
    return GuestLetters::useOf(product.product_id) == LetterUse::KeepsLent ? "shopproduct_keeps_guest"
                                                                           : product.local_desc;
}

void ProductList::show(const CSVData::Rows<CSVData::ShopProductData>& products) {
    showSlots(*line, int(products.size()), [&](Object& shown, int i) {
        const CSVData::ShopProductData& product = *products[size_t(i)];
        // The children are looked up by name and used untested, so the line's layout must keep all
        // three names.
        shown.find("slot")->get<PackageRewardSlot>()->Init(product);
        shown.find("rewardTitleText")->get<LocalFont>()->showPhrase(product.GetName());
        Object& desc = *shown.find("rewardDescText");
        // The row's own key decides: without one there is no line, and noteOn is not asked.
        desc.setShown(!product.local_desc.empty());
        if (desc.shown()) desc.get<LocalFont>()->show(noteOn(product));
    });
}
