#pragma once

#include "game/framework/scene/ContentsScene.h"

/// The world of the player.
class GameScene : public ContentsScene {
public:
    FIELDS(GameScene)

    /// Takes the place of the present scene. What is made without a parent belongs to it from then on.
    static void Load();
    void OnSceneStart() override;
    /// The title is over: the lobby opens, and the world begins to move.
    void StartGame();

private:
    Routine _CoGameSceneInit();
    void _DoShowStartUI();
};
