/*
 * Turns a key into text through one function shared by all labels. setLanguage() replaces it and
 * refreshes the labels found in all scenes; one created later asks it in onCreate().
 */
#include "engine/ui/Label.h"

#include "engine/object/Scenes.h"
#include "engine/ui/Text.h"

namespace engine {

COMPONENT(Label)

static Label::Meanings meaningOf;

void Label::setKey(std::string key) {
    key_ = std::move(key);
    refresh();
}

void Label::setLanguage(Meanings meanings) {
    meaningOf = std::move(meanings);
    for (const Ref<Object>& scene : scenes().all())
        for (const Ref<Label>& label : scene->findAll<Label>()) label->refresh();
}

void Label::refresh() { get<Text>()->setText(meaningOf ? meaningOf(key_) : key_); }

} // namespace engine
