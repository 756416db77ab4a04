#pragma once

#include "game/events/seasons/screens/InifinityScrollRect.h"
#include "game/rewards/screens/BaseUpgradeButton.h"
#include "game/ui/widgets/HashTagController.h"
#include "game/ui/widgets/ResetTweenBox.h"
#include "game/ui/widgets/SmoothPrintText.h"
#include "game/ui/widgets/buttons/CommonButtonOpenAni.h"
#include "game/ui/widgets/buttons/DynamicBackButtonPanel.h"
#include "game/ui/widgets/layout/SafeAreaPositionController.h"

/// Shows the small things that the game's own screens are made of, in all their states and at work with real money.
class Widgets : public Component {
public:
    FIELDS(Widgets, pages, safeArea, newButton, levelUpBtn, banners, tags, guestBox, back, walker, line)
    OPERATIONS(Widgets, openPage, speak, present, nextGuest)

    void openPage(int page);
    void speak(int language); ///< as Cv2LanguageData names it
    void present();           ///< the new button, however often it was seen
    void nextGuest();

protected:
    void onCreate() override;
    void onStart() override;
    void onFrame() override;

private:
    template <class T> T& part(const char* name) const { return *object().find(name)->get<T>(); }
    void fillPrices();
    void fillOffers();
    void fillWheels();
    void levelUp();

    std::vector<Ref<Object>> pages;
    Ref<SafeAreaPositionController> safeArea;
    Ref<CommonButtonOpenAni> newButton;
    Ref<BaseUpgradeButton> levelUpBtn;
    Ref<InifinityScrollRect> banners;
    Ref<HashTagController> tags;
    Ref<ResetTweenBox> guestBox;
    Ref<DynamicBackButtonPanel> back;
    Ref<Object> walker;
    Ref<SmoothPrintText> line;
    Vec2 _display;
    int _level = 1, _guest = 0;
};
