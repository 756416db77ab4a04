#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/ListView.h"
#include "game/ui/UIBase.h"

/// The guest book of a traveler. Whoever was there may sign it.
class StoryBookUI : public UIBase {
public:
    FIELDS(StoryBookUI, guests, signBtn)
    OPERATIONS(StoryBookUI, OnClickSign)

    void OnOpenStart(const UI::UIParam& param) override;
    Routine OnClickSign();

private:
    void refresh();
    void fillRow(Object& row, int index);

    Ref<ListView> guests;
    Ref<Button> signBtn;
    std::vector<std::string> _names;
};
