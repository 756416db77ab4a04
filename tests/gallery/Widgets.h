#pragma once

#include "game/ui/widgets/HashTagController.h"
#include "game/ui/widgets/RewardIcon.h"
#include "game/ui/widgets/SmoothPrintText.h"
#include "game/ui/widgets/buttons/BaseUpgradeButton.h"
#include "game/ui/widgets/lists/InifinityScrollRect.h"

/// Shows the small things that the game's own screens are made of, at work with real money.
class Widgets : public Component {
public:
    FIELDS(Widgets, levelUpBtn, roofBtn, threadBtn, rewards, offers, tags, line, page)
    OPERATIONS(Widgets, speak, earn, news, levelUp, welcome)

    void speak(int language); ///< as Cv2LanguageData names it
    void earn(int amount);    ///< gold, then hearts and rubies
    void news();              ///< something waits for the player, or no longer does
    void levelUp();
    void welcome(); ///< somebody has come

protected:
    void onCreate() override;
    void onStart() override;

private:
    void fillOffer(Object& page, int index);

    Ref<BaseUpgradeButton> levelUpBtn, roofBtn, threadBtn;
    std::vector<Ref<RewardIcon>> rewards;
    Ref<InifinityScrollRect> offers;
    Ref<HashTagController> tags;
    Ref<SmoothPrintText> line;
    Ref<Object> page;
    int _level = 1, _news = 0;
};
