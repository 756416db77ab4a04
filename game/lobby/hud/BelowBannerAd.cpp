/*
 * Resizes itself on the lobby's menu messages: AllShow sets it in by height, AllHide stretches it
 * fully, and other component types change nothing.
 */
#include "game/lobby/hud/BelowBannerAd.h"

#include "game/framework/messages/MenuMessages.h"
#include "game/ui/E_MenuComponent.h"

COMPONENT(BelowBannerAd)

void BelowBannerAd::onCreate() { _messages.Listen(this, &BelowBannerAd::_OnLobby); }

/// As MenuUI shows and hides the ad itself.
void BelowBannerAd::_OnLobby(const Message::MenuComponentUpdate& message) {
    if (message.MenuComponentType == E_MenuComponent::AllShow) transform().stretch(0, 0, 0, height);
    if (message.MenuComponentType == E_MenuComponent::AllHide) transform().stretch();
}
