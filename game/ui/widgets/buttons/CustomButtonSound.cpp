/*
 * Loads its sound on creation and plays it for clicks that the control accepts.
 */
#include "game/ui/widgets/buttons/CustomButtonSound.h"

#include "engine/ui/Control.h"
#include "game/framework/sound/SoundManager.h"

COMPONENT(CustomButtonSound)

void CustomButtonSound::onCreate() {
    if (auto sounds = SoundManager::Instance()) sounds->LoadEvent(soundPrefab);
}

void CustomButtonSound::PlaySound() { playSound(soundPrefab); }

void CustomButtonSound::onPointerClick(const Pointer& pointer) {
    auto control = get<Control>();
    // Asking the control keeps a refused click, such as a second tap, silent.
    if (control && control->takesClick(pointer)) PlaySound();
}
