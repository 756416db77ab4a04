#pragma once

#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

#include <set>

class DecoGradeUI;
class DecoMakingSlot;
class DecoShelves;
class DecoTile;
class LocalFont;
namespace engine {
class Image;
}
namespace CSVData {
struct DecoObjectData;
}
namespace Message {
struct UpdateDecoMakingGetReward;
}

/// The page of all recipes, with the card of the chosen one and the popup that greets what was made.
class DecoRecipeUI : public Component {
public:
    FIELDS(DecoRecipeUI, recipes, decoMakingSlot, completePopup, madeIcon, madeNameText, madeGrade)
    OPERATIONS(DecoRecipeUI, OnClickBtnClose, OnClickShortcutBuild)

    Ref<DecoMakingSlot> decoMakingSlot;

    /// Opens on the recipe or decoration of that id, unless something is being made.
    void Open(int itemId);
    void Close();
    void UnSelectRecipe();
    bool IsCompletePopupShown() const { return completePopup->shown(); }

    void OnClickBtnClose() { completePopup->hide(); }
    void OnClickShortcutBuild();

private:
    void _TakeNewMarks();
    void SetDecoList();
    void _FillSlot(DecoTile& tile, const CSVData::DecoObjectData& row);
    void _OnGetReward(const Message::UpdateDecoMakingGetReward& made);

    Ref<DecoShelves> recipes;
    Ref<Object> completePopup;
    Ref<Image> madeIcon;
    Ref<LocalFont> madeNameText;
    Ref<DecoGradeUI> madeGrade;
    std::vector<const CSVData::DecoObjectData*>
        _order;         ///< as it was at the opening, so that nothing moves under a finger
    std::set<int> _new; ///< decorations whose recipes were new at the opening
    int _madeId = 0;
    MessageListeners _messages;
};
