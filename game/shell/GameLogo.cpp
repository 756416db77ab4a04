/*
 * Builds the logo from two copies of one language's template, which differ only in their text
 * style, and builds both again when the language changes.
 */
#include "game/shell/GameLogo.h"

#include "engine/ui/Text.h"
#include "game/framework/localization/Localization.h"

COMPONENT(GameLogo)

static std::string GetLocalTitleName() {
    switch (Localization::Instance().currentLanguage) {
    case Language::Japanese: return "game-logo-ja";
    case Language::Korean: return "game-logo-ko";
    case Language::ChineseSimplified: return "game-logo-zh-hans";
    case Language::ChineseTraditional: return "game-logo-zh-hant";
    default: return "game-logo-en";
    }
}

void GameLogo::onCreate() {
    _Spell();
    Localization::Instance().AddRegistChangeLanguange({this, &GameLogo::_Spell});
}

void GameLogo::onDestroy() {
    // Localization may be gone before the logo, so it is asked for only if it still exists.
    if (Localization::CheckInstance()) Localization::Instance().RemoveRegistChangeLanguange({this, &GameLogo::_Spell});
}

/// The edges of all letters lie below them, so that none covers its neighbour.
void GameLogo::_Spell() {
    // The exchange leaves the list empty for the new layers, and the old ones go at once, so two
    // spellings never overlap.
    for (const Ref<Object>& layer : std::exchange(_layers, {})) layer->destroyNow();
    for (const char* style : {"logo-edge", "logo"}) {
        _layers.push_back(&Asset<Template>::find(GetLocalTitleName())->make(&object()));
        for (const Ref<Text>& letter : _layers.back()->findAll<Text>()) letter->setStyle(style);
    }
}
