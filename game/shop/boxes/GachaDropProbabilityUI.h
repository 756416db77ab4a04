/*
 * A list screen that keeps its rates as a member, because rows are filled from them by index after
 * opening.
 */
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/ListView.h"
#include "game/framework/localization/LocalFont.h"
#include "game/shop/boxes/DropRates.h"
#include "game/ui/UIBase.h"
#include "game/ui/UIParam.h"

/// What a draw can give, and how likely each thing is.
class GachaDropProbabilityUI : public UIBase {
public:
    FIELDS(GachaDropProbabilityUI, titleText, descText, itemIcon, lines)
    void OnOpenStart(const UI::UIParam& param) override;

protected:
    void _List(const Phrase& title, const Phrase& desc, Asset<Sprite> icon, std::vector<DropRate> rates);

private:
    void _FillLine(Object& row, int index);

    Ref<LocalFont> titleText, descText;
    Ref<Image> itemIcon;
    Ref<ListView> lines;
    // Its size is the row count given to the list view, so a change needs a new call of show.
    std::vector<DropRate> _itemList;
};
