#pragma once

#include "engine/motion/Motion.h"
#include "game/Engine.h"
#include "game/ui/E_MenuComponent.h"

/// A part of the lobby that screens send away and call back, by its bit of a mask. It goes with the motions of its own
/// object.
class MenuComponentElement : public Component {
public:
    FIELDS(MenuComponentElement, _menuComponentType)

    E_MenuComponent MenuComponentType() const { return _menuComponentType; }
    bool IsIn(int mask) const { return (int(_menuComponentType) & ~mask) == 0; }
    bool IsShow() const { return _bShow; }

    virtual void Show();
    virtual void Hide();
    /// Takes a CanvasGroup.
    void SetAlpha(float alpha);

private:
    E_MenuComponent _menuComponentType = E_MenuComponent::TopMenu;
    Motion _seq; ///< hides it once its motion is over
    bool _bShow = true;
};

/// The bar of buttons along the lower edge.
class MainMenuBottom : public MenuComponentElement {
public:
    FIELDS(MainMenuBottom)
};
