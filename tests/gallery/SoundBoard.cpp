/*
 * Lets a person play and stop sound templates by button, and prints the state of the playlist, the
 * mixer and the samples. onStart() fetches the sound manager, copies its volumes to the sliders
 * and makes the buttons. From then on the setters pass values to the manager's controllers, while
 * onFrame() reads the results back into three texts.
 */
#include "tests/gallery/SoundBoard.h"

#include "engine/audio/AudioSource.h"
#include "engine/audio/Mixer.h"
#include "engine/content/Content.h"
#include "engine/ui/Button.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/sound/AmbientSoundController.h"
#include "game/framework/sound/BGMController.h"
#include "game/framework/sound/VolumeController.h"

#include <fmt/format.h>

COMPONENT(SoundBoard)

void SoundBoard::onCreate() { Localization::Instance().Init(); }

void SoundBoard::onStart() {
    // Comes first, as the lines below, the click handlers and onFrame() all go through it.
    sounds = SoundManager::Instance();
    music->setValue(sounds->volumeController->BGMVolume());
    effects->setValue(sounds->volumeController->SFXVolume());
    look(view->value());
    sounds->bgmController->StartBGM();
    for (const std::string& path : content().list("templates/sounds"))
        if (path.ends_with("-sound.xml") || path.ends_with("-ambience.xml"))
            addEvent(std::filesystem::path(path).stem().string());
}

void SoundBoard::addEvent(const std::string& name) {
    auto event = Asset<Template>::find(name);
    Object& button = Asset<Template>::find("sound-button")->make(events);
    // Cuts off the last dash and what follows it, so "old-door-sound" is shown as "old-door".
    button.setName(name.substr(0, name.rfind('-')));
    button.find<Text>()->setText(button.name());
    button.get<Button>()->click.add([this, event] {
        // The first layer decides for the whole event: a looping one is stopped by a second click,
        // any other is played again. at(0) throws if there is no layer.
        bool goesOn = event->prototype().get<Pebblestone::Sound::AudioEvent>()->layers.at(0)->loop;
        goesOn && sounds->IsPlayingEvent(event, nullptr) ? sounds->StopEvent(event, nullptr)
                                                         : void(sounds->PlayEvent(event));
    });
}

void SoundBoard::setMusic(float volume) { sounds->volumeController->SetBGMVolume(volume); }
void SoundBoard::setEffects(float volume) { sounds->volumeController->SetSFXVolume(volume); }
void SoundBoard::playNext() { sounds->bgmController->OnNext(); }
void SoundBoard::playPrevious() { sounds->bgmController->OnPrev(); }

void SoundBoard::look(float fieldOfView) {
    camera->fieldOfView = fieldOfView;
    // Comes after the new field of view is set, because the update is given the camera itself.
    sounds->ambientController->UpdateAmbientSoundGroups(*camera, true, false, false);
}

void SoundBoard::onFrame() {
    const BGMController& playlist = *sounds->bgmController;
    // The position is a share of the track: 0.25 of 120 s is shown as 30 of 120 s.
    trackTxt->setText(fmt::format("{}  {:.0f} of {:.0f} s", playlist.BGMName(),
                                  playlist.PlayingPosition() * playlist.CurrentBGMDuration(),
                                  playlist.CurrentBGMDuration()));
    const Mixer& mixer = *sounds->object().find<Mixer>();
    std::string levels, players;
    for (const char* level : {"MasterVolume", "BGMVolume", "SFXVolume", "AmbientVolume"})
        levels += fmt::format("{} {:.1f} dB\n", level, mixer.level(level));
    levelsTxt->setText(levels);
    for (const auto& sample : sounds->object().findAll<Pebblestone::Sound::AudioSample>(Hidden::Skip))
        players += fmt::format("{}  {}  {:.1f} s\n", sample->name(), sample->audioSource->clip.toText(),
                               sample->audioSource->time());
    playersTxt->setText(players);
}
