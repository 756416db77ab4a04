#include "tests/gallery/Gallery.h"

#include "engine/content/Content.h"
#include "engine/content/Records.h"
#include "engine/object/Link.h"
#include "engine/text/Fonts.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

using namespace engine;

COMPONENT(Gallery)

static const bool added = (content().addFolder("tests/gallery"), true);

namespace {
struct Phrase {
    std::string key;
    std::vector<std::string> words;
    FIELDS(Phrase, key, words)
};
} // namespace

void Gallery::onStart() {
    speak(0);
    travelers->show(10000, {this, &Gallery::fillRow});
}

void Gallery::speak(int language) {
    constexpr const char* codes[] = {"en", "ko", "ja", "zh-Hant", "zh-Hans", "th", "vi",
                                     "id", "fr", "de", "es",      "ru",      "pt"};
    fonts().setLanguage(codes[language]);
    std::map<std::string, std::string> meanings;
    for (const Phrase& phrase : readRecords<Phrase>("texts.xml", "text"))
        meanings[phrase.key] = phrase.words.at(size_t(language));
    Label::setLanguage([meanings](const std::string& key) {
        auto found = meanings.find(key);
        return found == meanings.end() ? key : found->second;
    });
}

void Gallery::fillRow(Object& row, int index) {
    constexpr const char* animals[] = {"fox", "rabbit", "bear", "otter"};
    const char* animal = animals[index % 4];
    row.find("icon")->get<Image>()->setSprite(std::string("CharacterIcon/") + animal);
    row.find("titleTxt")->get<Label>()->setKey(animal);
    row.find("priceTxt")->get<Label>()->setKey(std::to_string(index + 1));
}
