#pragma once

class UIManager;

/// The back key of the device closes the screen on top. Where there is none, it asks whether to leave the game.
void pressBackKey(UIManager& screens);
