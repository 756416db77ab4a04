/*
 * Declares the board with its references to the camera, the sliders, the texts and the parent of
 * the buttons. The operations need onStart() to have run, since that is where sounds is set.
 */
#pragma once

#include "engine/render/Camera.h"
#include "engine/template/Template.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/framework/sound/SoundManager.h"

/// Plays any sound of the game, and shows what the mixer and the players do.
class SoundBoard : public Component {
public:
    FIELDS(SoundBoard, camera, music, effects, view, events, trackTxt, levelsTxt, playersTxt)
    OPERATIONS(SoundBoard, setMusic, setEffects, look, playNext, playPrevious)

    void setMusic(float volume);
    void setEffects(float volume);
    // Changes the camera and then has the ambient sounds updated for it.
    void look(float fieldOfView);
    void playNext();
    void playPrevious();

protected:
    void onCreate() override;
    void onStart() override;
    void onFrame() override;

private:
    void addEvent(const std::string& name);

    Ref<Camera> camera;
    Ref<Slider> music, effects, view;
    Ref<Object> events;
    Ref<Text> trackTxt, levelsTxt, playersTxt;
    // Not among the FIELDS; onStart() takes it from SoundManager::Instance().
    Ref<SoundManager> sounds;
};
