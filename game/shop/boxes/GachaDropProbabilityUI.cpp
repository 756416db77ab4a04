/*
 * Shows the lines that dropRatesOf reckons at the moment of opening. _List sets the head of the
 * screen and keeps the rates, and the list view then calls _FillLine with an index for each row it
 * needs.
 */
#include "game/shop/boxes/GachaDropProbabilityUI.h"

#include "engine/ui/Image.h"
#include "engine/ui/ListView.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"
#include "game/ui/UIParam.h"
#include "game/ui/params/ShopParams.h"
#include "game/ui/widgets/DecoGradeUI.h"

COMPONENT(GachaDropProbabilityUI)

void GachaDropProbabilityUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    if (auto draw = param.as<UI::UIParamGachaDropProbabilityData>())
        _List(draw->title, draw->desc, draw->itemIcon, dropRatesOf(*draw));
}

void GachaDropProbabilityUI::_List(const Phrase& title, const Phrase& desc, Asset<Sprite> icon,
                                   std::vector<DropRate> rates) {
    titleText->showPhrase(title);
    descText->showPhrase(desc);
    // Text and icon are optional; their objects are hidden when there is nothing to show.
    descText->object().setShown(!desc.empty());
    itemIcon->setSprite(icon);
    itemIcon->object().setShown(bool(icon));
    // Has to come before the list is shown, since _FillLine reads from _itemList by index.
    _itemList = std::move(rates);
    lines->show(int(_itemList.size()), {this, &GachaDropProbabilityUI::_FillLine});
    if (!_itemList.empty()) lines->goTo(0, true);
}

void GachaDropProbabilityUI::_FillLine(Object& row, int index) {
    const DropRate& line = _itemList[size_t(index)];
    row.find("lineIcon")->get<Image>()->setSprite(line.look.icon);
    row.find("nameText")->get<LocalFont>()->showPhrase(line.look.name);
    row.find("countText")->get<LocalFont>()->showPhrase(line.count);
    row.find("dropRateText")->get<LocalFont>()->showPhrase(line.dropRate);
    Object& grade = *row.find("grade");
    // Grade 0 means that the thing has none, so the widget is hidden and not given a grade.
    grade.setShown(line.grade > 0);
    if (line.grade > 0) grade.get<DecoGradeUI>()->SetGrade(line.grade);
}
