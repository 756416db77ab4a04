#include "tests/gallery/StoryBookUI.h"

#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"
#include "game/ui/params/ValueParams.h"

COMPONENT(StoryBookUI)

void StoryBookUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    _names = {param.as<UI::UIParamString>()->value, "rabbit"};
    refresh();
}

void StoryBookUI::OnClickSign() {
    auto& texts = Localization::Instance();
    UIManager::Instance().Show(E_UIType::CommonPopUpUI,
                               UI::UIParamCommonData{.titleStr = texts.GetLocalText("sign"),
                                                     .descStr = texts.GetLocalText("signText"),
                                                     .buttonType = CommonPopupButtonType::TwoButtonType1,
                                                     .confirmStr = texts.GetLocalText("sign"),
                                                     .onConfirmAction = {this, &StoryBookUI::sign}});
}

void StoryBookUI::sign() {
    _names.push_back("you");
    refresh();
}

void StoryBookUI::refresh() {
    guests->show(int(_names.size()), {this, &StoryBookUI::fillRow});
    signBtn->setInteractable(_names.back() != "you");
}

void StoryBookUI::fillRow(Object& row, int index) {
    row.find("titleTxt")->get<LocalFont>()->SetLocalizedText(_names[size_t(index)]);
}
