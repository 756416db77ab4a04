#pragma once

#include "engine/fields/Found.h"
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
    /// The traveler who stands on it, if one does.
    Found<CSVData::TravelerData> guest() const { return _guest; }

private:
    void _ShowTraveler(const CSVData::TravelerData& traveler);
    void _ShowDecoAction();

    Ref<TravelerModelView> modelView;
    Ref<DecoObjectViewer> decoView;
    Ref<Object> picture, vipSkillObj;
    Ref<Image> pictureImg;
    Ref<LocalFont> vipSkillText;
    Found<CSVData::TravelerData> _guest;
};
