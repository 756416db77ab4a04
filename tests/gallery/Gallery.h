#pragma once

#include "engine/ui/ListView.h"
#include "engine/ui/PageView.h"

/// Shows all that screens are made from, in every state and language, so that people can judge it.
class Gallery : public engine::Component {
public:
    FIELDS(Gallery, pages, travelers)
    OPERATIONS(Gallery, openPage, speak, Close)

    void openPage(int page) { pages->turnTo(page); }
    void speak(int language); ///< as Cv2LanguageData names it
    void Close() { openPage(0); }

protected:
    void onCreate() override;
    void onStart() override;

private:
    void fillRow(engine::Object& row, int index);

    engine::Ref<engine::PageView> pages;
    engine::Ref<engine::ListView> travelers;
};
