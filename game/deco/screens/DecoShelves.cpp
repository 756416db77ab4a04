#include "game/deco/screens/DecoShelves.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/deco/screens/DecoObjectPreviewerButton.h"
#include "game/deco/screens/DecoTile.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(DecoShelves)

void DecoShelves::show(const std::vector<Row>& rows,
                       const std::function<void(DecoTile&, const CSVData::DecoObjectData&)>& fill) {
    emptyTxt->setShown(rows.empty());
    showSlots(*shelf, int(DecoObjectType::Max), [&](Object& block, int index) {
        const auto category = DecoObjectType(index);
        std::vector<Row> own;
        std::ranges::copy_if(rows, std::back_inserter(own), [&](Row row) { return row->parts == category; });
        if (own.empty()) return block.hide();
        for (Row row : own) _shelfOf[row] = &block;
        block.find("workMark")->hide();
        block.find("recipeInfoBar")->hide();

        Object &tiles = *block.find("slotContainer"), &arrow = *block.find("arrow");
        block.find("categoryIconImg")->get<Image>()->setSprite(DefsFunc::GetDecoTypeSprite(category));
        block.find("categoryTitleTxt")->get<LocalFont>()->showPhrase(DefsFunc::GetDecoTypeTitle(category));
        block.find("heading")->get<Button>()->click.set(
            {&block, [&tiles, &arrow] {
                 tiles.setShown(!tiles.shown());
                 arrow.transform().setLocalAngles({0, 0, tiles.shown() ? 90.f : 180.f});
             }});
        showSlots(*tiles.children().front(), int(own.size()),
                  [&](Object& tile, int place) { fill(*tile.get<DecoTile>(), *own[size_t(place)]); });
    });
}

void DecoShelves::toTop() { get<ScrollView>()->setOffset({}); }

void DecoShelves::markHeading(Row row, const char* sprite) {
    Object& mark = *_shelfOf.at(row)->find("workMark");
    mark.show();
    mark.get<Image>()->setSprite(Asset<Sprite>::find(sprite));
}

void DecoShelves::showRecipeBar(Row row, int recipeId) {
    constexpr auto item = DefsValue::E_RewardType::Item;
    Object& bar = *_shelfOf.at(row)->find("recipeInfoBar");
    bar.show();
    bar.find("recipeIconImg")->get<Image>()->setSprite(DefsFunc::GetRewardIcon(item, recipeId));
    bar.find("recipeNameTxt")->get<LocalFont>()->showPhrase(DefsFunc::GetRewardName(item, recipeId));
    bar.find<DecoObjectPreviewerButton>()->SetDecoId(row->id);
}
