#pragma once

#include "engine/motion/TweenGroup.h"
#include "engine/ui/Image.h"
#include "game/Engine.h"

/// A picture on a tab.
struct IconElement {
    Ref<Image> Icon;
    Color NoneIconColor = white; ///< while it only keeps the place of one
    FIELDS(IconElement, Icon, NoneIconColor)
};

/// A tab of a MenuTab. Its tweens "Open" play when it is selected, those called "Close" when it is no longer.
class MenuButton : public Component {
public:
    FIELDS(MenuButton, _selectTab, _notselectTab, _lockObj, _alarmObj, _icons)

    void Init(int index);
    int Index() const { return _index; }

    void SelectTab(bool bSelect);
    void Lock(bool bLock);
    bool IsLock() const { return _isLock; }
    void SetIcon(const std::string& iconPath, const std::string& iconName, bool bNoneIcon);
    void SetIcon(const Asset<Sprite>& sprite, bool bNoneIcon);
    void SetAlarm(bool bAlarm);

private:
    Ref<Object> _selectTab, _notselectTab;
    OptionalRef<Object> _lockObj, _alarmObj;
    std::vector<IconElement> _icons;

    TweenGroup _selectTween, _notselectTween;
    bool _isLock = false;
    int _index = 0;
};
