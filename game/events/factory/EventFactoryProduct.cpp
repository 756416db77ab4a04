/*
 * Carries one product from the chute until a tap or the counter sells it. The object here holds
 * the price and takes the tap, while a tray on the stage shows the goods and copies each move.
 * That tray is made at the first MoveTo after Init, so Init has to come first: it sets the line
 * and step that pick the goods. Whether the price is shown doubles as the mark that something is
 * still on the tray.
 */
#include "game/events/factory/EventFactoryProduct.h"

#include "engine/math/Random.h"
#include "game/data/tables/EventFactoryConstantData.h"
#include "game/events/factory/EventBaseFactoryUI.h"
#include "game/events/games/FactoryRules.h"
#include "game/framework/localization/Phrase.h"
#include "game/ui/Words.h"

COMPONENT(EventFactoryProduct)

void EventFactoryProduct::Init(EventBaseFactoryUI& ui, int slotIdx, const BigInteger& price) {
    _ui = &ui;
    _slotIdx = slotIdx;
    _slotStep = ui.Production().GetSlotStep(FactoryRules::GetFactorySlotLevel(ui.uiEventId, slotIdx));
    _productPrice = price;
    // A product taken from the free list may have stood for another line or step, and goods are
    // picked only when a tray is made.
    if (_tray) _tray->destroy();
    object().show();
    productInfoObj->show();
    bonusTxt->object().hide();
    priceTxt->setText(Phrase::amount(price).text());
}

/// Holds the good that it stands for, among those of all lines and steps.
Object& EventFactoryProduct::_Tray() {
    if (_tray) return *_tray;
    _tray = &Asset<Template>::find("shop-tray")->make(_ui->Stage().trays);
    _tray->setLayerOfAll(uiLayer);
    int line = 0;
    for (Object* goods : _tray->find("goods")->children()) {
        int step = 0;
        for (Object* good : goods->children()) good->setShown(line == _slotIdx && step++ == _slotStep);
        line++;
    }
    // A tray made again after the sale must come up empty.
    _tray->find("goods")->setShown(IsCarrying());
    return *_tray;
}

// The tray hangs under the stage, so it would stay there when this object is hidden.
void EventFactoryProduct::onDisable() {
    if (_tray) _tray->destroy();
}

float EventFactoryProduct::X() const { return transform().anchoredPosition().x; }

/// Those that wait their turn are still in the chute.
void EventFactoryProduct::MoveTo(float x) {
    constexpr float unitsOfScreen = 100;
    transform().setAnchoredPosition({x, 0});
    // On a belt 600 wide, a product at -600 is still unseen and one at -599 is out.
    bool isOut = x > -object().parent()->transform().size().x;
    get<CanvasGroup>()->setAlpha(isOut ? 1 : 0);
    _Tray().setShown(isOut);
    _Tray().transform().setLocalPosition({x / unitsOfScreen, 0, 0});
}

BigInteger EventFactoryProduct::DoSell(bool isAuto) {
    constexpr int chances = 10000;
    if (!IsCarrying()) return 0;
    const auto& constants = _ui->Constants();
    // The rate counts in ten-thousandths: 500 wins on a roll of 1 to 500, which is 5 in 100. What
    // the counter sells never rolls.
    bool isLucky = !isAuto && constants.random_bonus_rate >= float(1 + dice().below(chances));
    float bonus = isLucky ? constants.random_bonus_gold_rate : 0;
    BigInteger paid = _ui->SellFactoryProduct(isAuto, _productPrice, transform().position(), bonus);
    // When nothing was paid the tray stays full.
    if (paid <= 0) return 0;

    // From here on the tray counts as empty, so a second tap during the jump, or the counter
    // later, brings nothing.
    productInfoObj->hide();
    Ref<Object> goods = _Tray().find("goods");
    if (isAuto) {
        goods->hide();
    } else {
        jump(goods, goods->transform().place(), 0.9f, 0.35f);
        scale(goods, 0.01f, 0.35f).ease(Ease::InBack).then(this, [goods] { goods->hide(); });
    }
    if (isLucky) {
        bonusTxt->setText(Phrase::plain("+{0}", Phrase::percent(bonus, 0)).text());
        bonusTxt->object().show();
        play(bonusTxt->object(), "Bonus");
    }
    return paid;
}
