#pragma once

#include "engine/ui/Slider.h"
#include "game/Engine.h"

class LocalFont;

/// The main quest in a line: what it asks for, how far it is, and a button to take its reward or to look at it.
class MenuQuestGroup_Progress : public Component {
public:
    FIELDS(MenuQuestGroup_Progress, _tfDesc, _tfCount, _bar, _doneBtn, _naviBtn)

    void SetData();

private:
    Ref<LocalFont> _tfDesc, _tfCount;
    Ref<Slider> _bar;
    Ref<Object> _doneBtn, _naviBtn;
};
