#pragma once

#include "engine/ui/Image.h"
#include "game/Engine.h"
#include "game/data/tables/Rows.h"

class DecoObjectViewer;
class LocalFont;
class TravelerModelView;

/// Shows the best of an offer: its decoration, traveler or costume as a model, or else its picture. It is
/// `offer-stage`.
class OfferStage : public Component {
public:
    FIELDS(OfferStage, modelView, decoView, picture, pictureImg, vipSkillObj, vipSkillText)
    void show(const CSVData::ShopData& offer);

private:
    void _ShowTraveler(const CSVData::TravelerData& traveler);

    Ref<TravelerModelView> modelView;
    Ref<DecoObjectViewer> decoView;
    Ref<Object> picture, vipSkillObj;
    Ref<Image> pictureImg;
    Ref<LocalFont> vipSkillText;
};
