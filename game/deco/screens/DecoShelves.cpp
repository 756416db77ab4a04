/*
 * Sorts decorations into a block for each category and keeps a strip of tabs in step with them.
 * Blocks and tabs are copies of a first slot, in the order of the categories, so a category finds
 * its block or tab by position alone. A fill resets work marks and recipe bars, which is why those
 * are put on afterwards. Visited categories outlast a fill, so a new mark that was followed
 * doesn't come back until the list begins anew.
 */
#include "game/deco/screens/DecoShelves.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Panel.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/deco/DecoModeController.h"
#include "game/deco/DecoObjectController.h"
#include "game/deco/screens/DecoObjectPreviewerButton.h"
#include "game/deco/screens/DecoTile.h"
#include "game/framework/localization/LocalFont.h"
#include "game/items/InventoryController.h"
#include "game/ui/Words.h"
#include "game/ui/params/DecoParams.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(DecoShelves)

static Object& copyFor(DecoObjectType category, Object& first) {
    // Needs the copies that a fill makes. If the first slot is child 1, category 2 is child 3.
    return *first.parent()->children()[size_t(first.siblingIndex() + int(category))];
}

static void fold(Object& shelf, bool isFolded) {
    shelf.find("slotContainer")->setShown(!isFolded);
    shelf.find("arrow")->transform().setLocalAngles({0, 0, isFolded ? 180.f : 90.f});
}

void DecoShelves::show(const std::vector<Row>& rows,
                       const std::function<void(DecoTile&, const CSVData::DecoObjectData&)>& fill) {
    emptyTxt->setShown(rows.empty());
    std::set<DecoObjectType> news;
    showSlots(*shelf, int(DecoObjectType::Max), [&](Object& block, int index) {
        const auto category = DecoObjectType(index);
        std::vector<Row> own;
        std::ranges::copy_if(rows, std::back_inserter(own), [&](Row row) { return row->parts == category; });
        // An empty category is hidden rather than left out, so that the positions of the others
        // still match their categories.
        if (own.empty()) return block.hide();
        block.find("workMark")->hide();
        block.find("recipeInfoBar")->hide();

        Object& tiles = *block.find("slotContainer");
        block.find("categoryIconImg")->get<Image>()->setSprite(DefsFunc::GetDecoTypeSprite(category));
        block.find("categoryTitleTxt")->get<LocalFont>()->showPhrase(DefsFunc::GetDecoTypeTitle(category));
        // The state is read at the tap: shown tiles fold, hidden ones unfold. A refill doesn't
        // change what is folded.
        block.find("heading")->get<Button>()->click.set({&block, [&block, &tiles] { fold(block, tiles.shown()); }});
        showSlots(*tiles.children().front(), int(own.size()), [&](Object& slot, int place) {
            DecoTile& tile = *slot.get<DecoTile>();
            fill(tile, *own[size_t(place)]);
            // Asked after the callback has filled the tile, since that decides whether the mark is
            // shown.
            if (tile.IsNew()) news.insert(category);
        });
    });
    // Comes after the blocks, as a tab is shown only if its block is, and needs the new marks
    // collected there.
    showSlots(*tab, int(DecoObjectType::Max), [&](Object& slot, int index) {
        const auto category = DecoObjectType(index);
        slot.setShown(copyFor(category, *shelf).shown());
        slot.find("tabIcon")->get<Image>()->setSprite(DefsFunc::GetDecoTypeSprite(category));
        slot.find("workMark")->hide();
        slot.find("newMark")->setShown(news.contains(category) && !_visited.contains(category));
        slot.get<Button>()->click.set({this, [this, category] { _GoTo(category); }});
    });
}

void DecoShelves::beginAnew() {
    _visited.clear();
    list->setOffset({});
}

void DecoShelves::_GoTo(DecoObjectType category) {
    constexpr float fading = 20; // what has just left the view doesn't veil the heading
    Object& block = copyFor(category, *shelf);
    fold(block, false);
    // Unfolding moves what lies below and lengthens the list, so the layout has to be settled
    // before offsets are read.
    Layout::arrangeChanged();
    // A block at 120 scrolls to 100, one at 10 to 0 instead of -10, and one near the end no
    // further than the list reaches.
    list->glideTo({0, clamp(list->offsetOf(block).y - fading, 0.f, list->reach().y)});
    copyFor(category, *tab).find("newMark")->hide();
    _visited.insert(category);
}

void DecoShelves::markWork(Row row, const char* sprite) {
    for (Object* first : {tab.get(), shelf.get()}) {
        Object& mark = *copyFor(row->parts, *first).find("workMark");
        mark.show();
        mark.get<Image>()->setSprite(Asset<Sprite>::find(sprite));
    }
}

void DecoShelves::showRecipeBar(Row row, int recipeId) {
    constexpr auto item = DefsValue::E_RewardType::Item;
    Object& bar = *copyFor(row->parts, *shelf).find("recipeInfoBar");
    bar.show();
    bar.find("recipeIconImg")->get<Image>()->setSprite(DefsFunc::GetRewardIcon(item, recipeId));
    bar.find("recipeNameTxt")->get<LocalFont>()->showPhrase(DefsFunc::GetRewardName(item, recipeId));
    bar.find<DecoObjectPreviewerButton>()->SetDecoId(row->id);
    const bool hasRecipe = InventoryController::Instance()->IsHaveItem(recipeId);
    const bool hasAnvil =
        DecoObjectController::Instance()->CheckDecoObjectBuild(DefsValue::ConstantValue::DECO_OBJECT_MAKE_ANVILL_ID);
    bar.find("noRecipeTxt")->setShown(!hasRecipe);
    Object& goMaking = *bar.find("goMakingBtn");
    goMaking.setShown(hasRecipe);
    goMaking.get<Panel>()->setStyle(hasAnvil ? "button" : "button-off");
    goMaking.find<Text>()->setStyle(hasAnvil ? "button" : "button-off");
    // Without the anvil the button only looks disabled: a tap still works, to tell what is needed.
    // Whether there is one was asked when the bar was shown, not at the tap.
    goMaking.get<Button>()->click.set({this, [recipeId, hasAnvil] {
                                           if (!isOnlineOrTell()) return;
                                           if (!hasAnvil) return toast("local_need_decoration_maker_desc");
                                           DecoModeController::Instance()->EnterDecoMode(
                                               {}, UI::DecoMakingUIData{.itemId = recipeId});
                                       }});
    list->bringIn(bar);
}
