#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/desktop/DeviceScreen.h"

/// A question of the device, such as whether to pay. Whoever closes it says no.
class DeviceQuestion : public DeviceScreen {
public:
    FIELDS(DeviceQuestion, iconImg, titleTxt, descTxt, yesTxt, noTxt)
    OPERATIONS(DeviceQuestion, Agree)

    struct Words {
        Asset<Sprite> icon;
        std::string title, desc, yes, no;
    };
    static void Ask(const Words& words, Callback<void(bool)> answered);

    void Agree() { Answer(true); }
    void Close() override { Answer(false); }

private:
    void Answer(bool yes);

    Ref<Image> iconImg;
    Ref<Text> titleTxt, descTxt, yesTxt, noTxt;
    Callback<void(bool)> _answered;
};
