/*
 * Lists the guests of a book and adds "you" once the player agrees to sign.
 */
#include "tests/gallery/StoryBookUI.h"

#include "game/ui/Words.h"
#include "game/ui/params/ValueParams.h"

COMPONENT(StoryBookUI)

void StoryBookUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    _names = {param.as<UI::UIParamString>()->value, "rabbit"};
    refresh();
}

Routine StoryBookUI::OnClickSign() {
    // Without a yes the list stays as it was.
    if (!co_await ask("sign", "signText", "sign")) co_return;
    _names.push_back("you");
    refresh();
}

void StoryBookUI::refresh() {
    guests->show(int(_names.size()), {this, &StoryBookUI::fillRow});
    // back() needs a name; OnOpenStart() puts in two before the first refresh. Once "you" is last,
    // the button stays off until the book is opened again.
    signBtn->setInteractable(_names.back() != "you");
}

void StoryBookUI::fillRow(Object& row, int index) {
    row.find("titleTxt")->get<LocalFont>()->show(_names[size_t(index)]);
}
