#pragma once

#include "game/Engine.h"

/// Opens the screens that all features share, so that people can judge them.
class Screens : public Component {
public:
    FIELDS(Screens)
    OPERATIONS(Screens, speak, guestBook, network, shop, price, question, notice, message, wait, decorate, powerUp,
               night)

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

protected:
    void onCreate() override;
    void onStart() override;
};
