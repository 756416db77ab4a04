#include "game/lobby/mainmenu/MenuButton.h"

#include "game/framework/ResourceManager.h"

COMPONENT(MenuButton)

void MenuButton::Init(int index) {
    _index = index;
    _selectTween = TweenGroup(object(), "Open");
    _notselectTween = TweenGroup(object(), "Close");
    SetAlarm(false);
}

void MenuButton::SelectTab(bool bSelect) {
    if (_isLock) return;
    _selectTab->setShown(bSelect);
    _notselectTab->setShown(!bSelect);
    (bSelect ? _selectTween : _notselectTween).restart();
}

void MenuButton::Lock(bool bLock) {
    _isLock = bLock;
    if (bLock) _selectTab->hide();
    _notselectTab->setShown(!bLock || !_lockObj);
    if (_lockObj) _lockObj->setShown(bLock);
}

void MenuButton::SetIcon(const std::string& iconPath, const std::string& iconName, bool bNoneIcon) {
    SetIcon(ResourceManager::LoadSpriteFromAtlas(iconPath, iconName), bNoneIcon);
}

void MenuButton::SetIcon(const Asset<Sprite>& sprite, bool bNoneIcon) {
    for (const IconElement& icon : _icons) {
        icon.Icon->setSprite(sprite);
        icon.Icon->setColor(bNoneIcon ? icon.NoneIconColor : white);
    }
}

void MenuButton::SetAlarm(bool bAlarm) {
    if (_alarmObj) _alarmObj->setShown(bAlarm);
}
