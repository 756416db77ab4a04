#pragma once

#include "game/Engine.h"

/// Opens the screens that all features share, so that people can judge them.
class Screens : public Component {
public:
    FIELDS(Screens)
    OPERATIONS(Screens, speak, network, shop, price, question, notice, message, wait, decorate, night)

    void speak(int language); ///< as Cv2LanguageData names it
    void network();
    void shop();
    void price();
    void question();
    void notice(); ///< which only its owner closes
    void message();
    void wait();
    void decorate();
    void night();

protected:
    void onCreate() override;
};
