#pragma once

#include "game/Engine.h"
#include "game/data/Enumerations.h"

/// Opens the screens that all features share, so that people can judge them.
class Screens : public Component {
public:
    FIELDS(Screens)
    OPERATIONS(Screens, speak, guestBook, network, shop, price, question, notice, message, wait, decorate, powerUp,
               night, knock, countDown, lobby)

    void speak(int language); ///< as Cv2LanguageData names it
    void guestBook();
    void network();
    void shop();
    void price();
    void question();
    void notice(); ///< which only its owner closes
    void message();
    void wait();
    void decorate();
    void powerUp();
    void night();
    void knock();     ///< a popup whose button opens it again
    void countDown(); ///< a screen that closes itself
    void lobby();     ///< from which the back key leads out of the game

protected:
    void onCreate() override;
    void onStart() override;

private:
    Routine coCloseSoon(E_UIType screen, float seconds);

    int _knocks = 0;
};
