#pragma once

#include "game/Engine.h"

class ItemAcquireIconEffectUI;
class LandmarkElement;
class MoneyAcquireIconEffectUI;

/// Wins, invites, opens and builds, so that people can judge how that is celebrated.
class Rewards : public Component {
public:
    FIELDS(Rewards, moneyFlights, itemFlights, guest, place, kettle)
    OPERATIONS(Rewards, speak, earn, find, produce, invite, openArea, build, levelUp)

    void speak(int language); ///< as Cv2LanguageData names it
    void earn();
    void find();                 ///< something for the bag
    void produce();              ///< all that rises over the world
    void invite(bool hasLetter); ///< which is more than fits in
    void openArea();
    void build();
    void levelUp(); ///< of what was built

protected:
    void onCreate() override;
    void onStart() override;

private:
    Ref<MoneyAcquireIconEffectUI> moneyFlights;
    Ref<ItemAcquireIconEffectUI> itemFlights;
    Ref<Object> guest, place, kettle;
    std::shared_ptr<LandmarkElement> _landmark;
};
