/*
 * Fills a long list with made-up travelers and switches the language. The content folder is added
 * while the program's statics are set up, and the texts are loaded in onCreate, before onStart
 * asks for rows.
 */
#include "tests/gallery/Gallery.h"

#include "engine/content/Content.h"
#include "engine/object/Link.h"
#include "engine/ui/Image.h"
#include "game/framework/localization/LocalFont.h"

using namespace engine;

COMPONENT(Gallery)

static const bool added = (content().addFolder("tests/gallery"), true);

void Gallery::onCreate() { Localization::Instance().Init(); }

void Gallery::onStart() { travelers->show(10000, {this, &Gallery::fillRow}); }

void Gallery::speak(int language) { Localization::Instance().ChangeLocalizationLanguage(language); }

// Sets all from the index: row 5 is a rabbit with price 6.
void Gallery::fillRow(Object& row, int index) {
    constexpr const char* animals[] = {"fox", "rabbit", "bear", "otter"};
    const char* animal = animals[index % 4];
    row.find("icon")->get<Image>()->setSprite(std::string("CharacterIcon/") + animal);
    row.find("titleTxt")->get<LocalFont>()->show(animal);
    row.find("priceTxt")->get<Text>()->setText(std::to_string(index + 1));
}
