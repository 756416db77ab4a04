/*
 * Picks one thing to display out of an offer's products and switches on the view for it. A
 * decoration goes before a traveler, a traveler before a costume, and the picture is the last
 * resort, whatever the order of the products. Each call to show sets the views, the skill line and
 * the guest anew, so guest() is worth asking only after it.
 */
#include "game/shop/offers/OfferStage.h"

#include "engine/ui/Image.h"
#include "game/actors/models/DecoPreviewAction.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/CostumeData.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/ShopProductData.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/localization/LocalFont.h"
#include "game/items/models/DecoObjectViewer.h"
#include "game/items/models/TravelerModelView.h"
#include "game/travelers/TravelerTexts.h"

COMPONENT(OfferStage)

void OfferStage::show(const CSVData::ShopData& offer) {
    CSVDataManager& tables = CSVDataManager::Instance();
    Found<CSVData::DecoObjectData> deco;
    Found<CSVData::TravelerData> traveler;
    Found<CSVData::CostumeData> costume;
    for (auto* product : tables.GetShopProductList(offer.ProductGroupId())) {
        const E_ShopProductType type = product->product_type;
        const int id = product->product_id;
        // The tests look at what was found, not at what was tried: a lookup that comes back empty
        // leaves the place open for a later product.
        if (!deco && type == E_ShopProductType::Deco) deco = tables.GetDecoObjectData(id);
        if (!costume && type == E_ShopProductType::Item) costume = tables.GetCostumeData(id);
        if (!traveler && type == E_ShopProductType::Traveler) traveler = tables.GetTravelerData(id);
        // A ticket stands for the traveler it invites, who is found by the fee and not by a
        // traveler id.
        if (!traveler && type == E_ShopProductType::TravelerTicket)
            traveler = tables.GetTravelerData(DefsValue::E_TravelerInviteFeeType::Ticket, id);
    }
    // The three conditions exclude each other: with a decoration and a traveler both found, only
    // decoView is shown.
    decoView->object().setShown(bool(deco));
    modelView->object().setShown(!deco && (traveler || costume));
    picture->setShown(!deco && !traveler && !costume);
    vipSkillObj->hide();
    // Stays empty when a decoration wins, even if the offer holds a traveler too.
    _guest = {};
    if (deco)
        decoView->Open(deco->id, ResourceManager::LoadAsset<Template>(deco->assets_bundle, deco->prefab),
                       {this, &OfferStage::_ShowDecoAction});
    else if (traveler)
        _ShowTraveler(*(_guest = traveler));
    else if (costume)
        modelView->ShowTraveler(costume->traveler_id, costume->id);
    else
        pictureImg->setSprite(offer.GetIcon());
}

void OfferStage::_ShowDecoAction() {
    // Runs as the viewer's callback and reads CurrentModel() untested, so the model must exist by
    // then. One without the action is left as it is.
    if (auto action = decoView->CurrentModel()->find<DecoPreviewAction>()) action->ShowDecoAction();
}

void OfferStage::_ShowTraveler(const CSVData::TravelerData& traveler) {
    modelView->ShowTraveler(traveler.id, 0);
    const Phrase skill = TravelerTexts::skill(traveler);
    vipSkillObj->setShown(!skill.empty());
    vipSkillText->showPhrase(skill);
}
