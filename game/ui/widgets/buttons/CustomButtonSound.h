#pragma once

#include "engine/template/Template.h"
#include "engine/ui/Pointer.h"
#include "game/Engine.h"

/// The sound of a click on the control beside it; it stands before that, which the click may switch off. Buttons of
/// another kind call PlaySound themselves.
class CustomButtonSound : public Component, public ClickHandler {
public:
    FIELDS(CustomButtonSound, soundPrefab)
    OPERATIONS(CustomButtonSound, PlaySound)

    const Asset<Template>& sound() const { return soundPrefab; }
    void PlaySound();
    void onPointerClick(const Pointer& pointer) override;

protected:
    void onCreate() override;

private:
    Asset<Template> soundPrefab;
};
