#pragma once

#include "engine/template/Template.h"
#include "game/Engine.h"

/// The kitchen in the wood, where a spoon knocks on the pot until an egg comes out. It is the stage of the magic pot.
class PotKitchen : public Component {
public:
    FIELDS(PotKitchen, spoon, splash, shine, eggs, knockSound, eggSound, openSound, voices)

    int EggCount() const { return int(eggs.size()); }
    /// Knocks at the pot until the egg stands on the table.
    Routine Knock(int egg);
    void Speak(int egg);
    void Open(int egg);
    void PutAway(int egg);

private:
    Ref<Object> spoon, splash, shine;
    std::vector<Ref<Object>> eggs;
    Asset<Template> knockSound, eggSound, openSound;
    std::vector<Asset<Template>> voices; ///< of the eggs
};
