/*
 * Builds the list of decorations and decides what a tap on one does. SetDecoList is the centre:
 * opening, messages, a change of mode and taps all end there, and it rebuilds the rows from the
 * controller's counts. Between redraws the page remembers which sold-out tile was tapped, which
 * ids were once listed and which are new.
 */
#include "game/deco/screens/DecoObjectUI.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/deco/DecoMakingDataController.h"
#include "game/deco/DecoObjectController.h"
#include "game/deco/screens/DecoShelves.h"
#include "game/deco/screens/DecoTile.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(DecoObjectUI)

void DecoObjectUI::Open() {
    object().show();
    _askedId = 0;
    // Dropping the old listeners first keeps a second Open without a Close from registering them
    // twice.
    _messages.StopListening();
    using enum eMESSAGE_CODE;
    for (auto code : {GetDecoObject, UnSelectDecoObject, DecoAddSell, DecoRemoveSell, DecoSellComplete})
        _messages.Listen(code, this, &DecoObjectUI::SetDecoList);
    // Taking up a decoration also ends the request for a recipe, unlike the other messages.
    _messages.Listen(SelectDecoObject, this, [this] { _askedId = 0, SetDecoList(); });
    get<DecoShelves>()->beginAnew();
    SetDecoList();
}

void DecoObjectUI::Close() {
    _messages.StopListening();
    _new.clear();
    object().hide();
}

void DecoObjectUI::SetChangeMode(bool isSelling) {
    // The mode is kept even while the page is hidden, and the next Open draws with it.
    _isSelling = isSelling;
    if (object().shown()) SetDecoList();
}

void DecoObjectUI::SetDecoList() {
    const DecoObjectController& decorations = *DecoObjectController::Instance();
    LocalUserInfo& player = *LocalUserInfo::Instance();
    // A request for a recipe makes sense only for something not owned, so it ends when selling
    // starts or a copy arrives.
    if (_isSelling || decorations.GetDecoObjectCount(_askedId) > 0) _askedId = 0;
    std::vector<DecoShelves::Row> rows;
    for (const CSVData::DecoObjectData* row : CSVDataManager::Instance().DecoObjectData()) {
        const bool isOwned = decorations.GetDecoObjectCount(row->id) > 0;
        // Ids are only added here, so a decoration whose last copy goes keeps its tile. While
        // selling, this memory doesn't count: a copy must be owned and its price scale be at least
        // 1.
        if (isOwned) _listed.insert(row->id);
        if (_isSelling ? isOwned && row->sell_price_gold_scale >= 1 : _listed.contains(row->id)) rows.push_back(row);
        if (!player.IsDecoInventoryNewMark(int(row->parts), row->id)) continue;
        // The stored mark is removed as soon as the list has seen it. The set carries the mark
        // through later redraws, until a tap or Close.
        _new.insert(row->id);
        player.RemoveDecoInventoryNewMark(int(row->parts), row->id);
    }
    // The order is descending: owned ones come before sold-out ones, whatever their sort_order,
    // then the higher sort_order and then the higher id.
    std::ranges::stable_sort(rows, std::greater(), [&](DecoShelves::Row row) {
        return std::tuple(decorations.GetDecoObjectCount(row->id) > 0, row->sort_order, row->id);
    });
    get<DecoShelves>()->show(rows,
                             [this](DecoTile& tile, const CSVData::DecoObjectData& row) { _FillSlot(tile, row); });
    if (auto recipe = DecoMakingDataController::Instance()->GetMakingDataByObjectId(_askedId))
        get<DecoShelves>()->showRecipeBar(&recipe->decoObjectData, recipe->decoRecipeData.id);
}

void DecoObjectUI::_FillSlot(DecoTile& tile, const CSVData::DecoObjectData& row) {
    const DecoObjectController& decorations = *DecoObjectController::Instance();
    const int id = row.id, owned = decorations.GetDecoObjectCount(id), free = decorations.GetUnbuiltCount(id);
    const int inBasket = decorations.GetSellCount(id);
    // With 5 owned, 3 of them unbuilt and 1 in the basket, selling shows 2/3. With an empty
    // basket, the normal mode shows 3/5. The colour depends on the unbuilt count alone, so 0/3
    // with all three in the basket keeps the normal one.
    std::string left = std::to_string(free - inBasket);
    if (free == 0) left = "<color=#E4BF9F>" + left + "</color>";
    const Ref<DecoObjectElement> selected = decorations.SelectDecoElement();
    tile.show(row,
              {.count = owned == 0 ? "" : left + "/" + std::to_string(_isSelling ? free : owned),
               .isFaded = owned == 0 || (_isSelling && free == 0),
               .isSelected = inBasket > 0 || id == _askedId || (selected && selected->Id() == id),
               .isNew = _new.contains(id)},
              {this, [this, id] { OnClickSelectDeco(id); }});
    tile.object().setTag(id == 1 ? "Tag_DecoMakeSlotBtn" : id == 12 ? "Tag_DecoTutorialBuildBtn" : "");
}

void DecoObjectUI::OnClickSelectDeco(int id) {
    _new.erase(id);
    const bool isSoldOut = DecoObjectController::Instance()->GetDecoObjectCount(id) == 0;
    // A second tap on the same sold-out tile takes the request back: id 7 sets 7, then 0. This
    // case calls no controller, so the redraw below is what makes it visible.
    _askedId = isSoldOut && id != _askedId ? id : 0;
    if (!isSoldOut && _isSelling) DecoObjectController::Instance()->AddSellItem(id);
    if (!isSoldOut && !_isSelling) DecoObjectController::Instance()->TakeUp(id);
    SetDecoList();
}
