/*
 * Lists the themes of the island and lets the player look at, equip or buy them. Taps go to the
 * controller, which holds what is owned, equipped and shown; its onThemeChange then brings
 * _Refresh, which fills the slots anew from there. The screen keeps no theme state of its own, so
 * nothing can get out of step.
 */
#include "game/deco/screens/CustomizeThemeUI.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Panel.h"
#include "engine/ui/ScrollView.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/CustomizeThemeData.h"
#include "game/deco/DecoObjectController.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/localization/LocalFont.h"
#include "game/rewards/screens/PayButton.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(CustomizeThemeUI)

void CustomizeThemeUI::Open() {
    object().show();
    DecoObjectController::Instance()->onThemeChange.set({this, &CustomizeThemeUI::_Refresh});
    _Refresh();
    object().find<ScrollView>()->setOffset({});
    play(object(), "Open");
}

void CustomizeThemeUI::Close() {
    DecoObjectController& island = *DecoObjectController::Instance();
    // A theme may have been put on only for a look, so the equipped one is shown again before the
    // screen goes.
    island.ChangeThemeIsland(island.EquippedTheme());
    object().hide();
}

Asset<Sprite> CustomizeThemeUI::IconOf(const CSVData::CustomizeThemeData& theme) {
    return ResourceManager::LoadSpriteFromAtlas(theme.icon_path, theme.icon_name);
}

static void fillThemeSlot(Object& slot, const CSVData::CustomizeThemeData& theme) {
    DecoObjectController& island = *DecoObjectController::Instance();
    const int id = theme.id;
    const bool isOwned = island.IsHaveTheme(id), isEquipped = island.EquippedTheme() == id;
    slot.setName("theme" + std::to_string(id));
    slot.get<Panel>()->setStyle(island.ShownTheme() == id ? "field-on" : "field");
    // The handlers keep the id by value, because they run long after this call has returned.
    slot.get<Button>()->click.set({&island, [&island, id] { island.ChangeThemeIsland(id); }});
    slot.find("_icon")->get<Image>()->setSprite(CustomizeThemeUI::IconOf(theme));
    slot.find("_tfName")->get<LocalFont>()->show(theme.local_name);
    slot.find("_objEquipMark")->setShown(isEquipped);

    Object &equip = *slot.find("equipBtn"), &buy = *slot.find("buyBtn");
    // A slot shows one of three things: the mark if equipped, this button if owned but not
    // equipped, or the buy button if not owned. Each is set both ways, so filling a slot again
    // leaves nothing from before.
    equip.setShown(isOwned && !isEquipped);
    equip.get<Button>()->click.set({&island, [&island, id] { island.ChangeThemeData(id); }});
    buy.setShown(!isOwned);
    buy.get<Button>()->click.set({&island, [&island, id] { island.BuyTheme(id); }});
    // Only themes sold for rubies show a price; any other kind shows the closed button with its
    // text.
    if (theme.purchase_type == CSVData::E_ThemePurchaseType::Ruby)
        buy.get<PayButton>()->show({DefsValue::E_MoneyType::Ruby, theme.purchase_value});
    else
        buy.get<PayButton>()->showClosed("local_go_acquire");
}

void CustomizeThemeUI::_Refresh() {
    const auto& themes = CSVDataManager::Instance().CustomizeThemeData();
    showSlots(*_originSlot, int(themes.size()),
              [&](Object& slot, int index) { fillThemeSlot(slot, *themes[size_t(index)]); });
    constexpr int places = 6;
    // Fills the row up to six places: 4 themes get 2 placeholders, 8 get none. The size is cast to
    // int first, since an unsigned difference would wrap round instead of going below 0.
    showSlots(*_objReady, std::max(places - int(themes.size()), 0), [](Object&, int) {});
}
