/*
 * Shows a single decoration as a model with its name, type and grade, and below it a list of lines
 * on its use. Opening stores the parameter, and the later steps read the decoration and event from
 * there. For a decoration of an event, the button shows the progress in points until it is enough,
 * and then collects the decoration.
 */
#include "game/deco/screens/DecoObjectPreviewerUI.h"

#include "engine/template/Template.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/data/CSVDataManager.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/DecoVIPInviteConditionData.h"
#include "game/data/tables/TravelerData.h"
#include "game/deco/DecoMakingDataController.h"
#include "game/deco/DecoObject.h"
#include "game/deco/DecoObjectController.h"
#include "game/events/EventWords.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/framework/localization/LocalFont.h"
#include "game/items/models/DecoObjectViewer.h"
#include "game/quests/screens/ClaimButton.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/DecoGradeUI.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(DecoObjectPreviewerUI)

void DecoObjectPreviewerUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    _decoParam = *param.as<UI::DecoPreviewerParam>();
    auto row = CSVDataManager::Instance().GetDecoObjectData(_decoParam.decoId);
    const bool isOfEvent = _decoParam.eventId > 0;
    // An unknown decoration, or an event that is no longer on, closes the screen before anything
    // is filled in. An eventId of 0 or less means no event, so only the row matters then.
    if (!row || (isOfEvent && !EventController::Instance()->IsSpecificEventOn(_decoParam.eventId))) return Close();

    _viewer->SetScale(row->ui_scale);
    _viewer->Open(row->id, DecoObjectController::GetDecoObjectOrigin(row->id));
    // CurrentModel can be null, so the state is followed only if a model is there.
    if (auto model = _viewer->CurrentModel()) model->get<DecoObject>()->FollowState(row->id);
    _decoName->show(row->local_name);
    _decoType->setSprite(DefsFunc::GetDecoTypeSprite(row->parts));
    _decoGradeUi->SetGrade(row->grade);
    _ShowLines();

    getButton->object().setShown(isOfEvent && _decoParam.needGetButton);
    if (!getButton->object().shown()) return;
    // The progress isn't capped, so 1.2 enables the button just as 1 does. At 0.75 the button is
    // disabled and shows the percentage instead of the word for collecting.
    const float progress = _EventProgress();
    getButton->setInteractable(progress >= 1);
    getButton->object().find<LocalFont>()->showPhrase(progress >= 1 ? "local_deco_collect"
                                                                    : Phrase::exactPercent(progress, 2));
}

void DecoObjectPreviewerUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    _viewer->Close();
}

void DecoObjectPreviewerUI::_ShowLines() {
    CSVDataManager& tables = CSVDataManager::Instance();
    const int id = _decoParam.decoId;
    // The properties come from the prototype of the decoration, not from the model that the viewer
    // turns.
    const DecoObject& model = *DecoObjectController::GetDecoObjectOrigin(id)->prototype().get<DecoObject>();
    std::vector<std::pair<Asset<Sprite>, Phrase>> lines;
    auto add = [&](const char* icon, Phrase text) { lines.emplace_back(Asset<Sprite>::find(icon), std::move(text)); };
    // An id without a traveler row adds no line, so the callers needn't check for a guest first.
    auto addGuest = [&](int travelerId, const char* key) {
        if (auto guest = tables.GetTravelerData(travelerId))
            add("lobby/Icn_Rating_Vip", Phrase(key, guest->GetLocalName()));
    };
    if (model.IsNormalSpot()) add("lobby/Icn_Rating_normal", "local_decopreview_interaction");
    addGuest(model.TargetVipTravelerId(), "local_decopreview_interaction_vip");
    // The invited guest is a separate line from the one who uses the decoration, and the opener
    // must ask for it with needInviteDesc.
    if (auto link = tables.GetDecoVIPInviteConditionDataWitDecoID(id); link && _decoParam.needInviteDesc)
        addGuest(link->linked_traveler_id, "local_decopreview_invite_vip");
    // A decoration without making data gets no line on recipes at all, rather than one that says
    // the recipe is missing.
    if (DecoMakingDataController& anvil = *DecoMakingDataController::Instance(); anvil.GetMakingDataByObjectId(id))
        add("DecoIcon/plan",
            anvil.IsHaveRecipeByObjectId(id) ? "local_decopreview_recipe_have" : "local_decopreview_recipe_not");
    if (!DecoObjectController::Instance()->IsCustomOpen()) add("lobby/lock", "local_deco_locked");

    showSlots(*line, int(lines.size()), [&](Object& slot, int index) {
        slot.find<Image>()->setSprite(lines[size_t(index)].first);
        slot.find<LocalFont>()->showPhrase(lines[size_t(index)].second);
    });
}

// The special decoration of an event

float DecoObjectPreviewerUI::_EventProgress() const {
    // An event that has ended, or one whose maximum is 0, counts as no progress. This also keeps
    // the division from having 0 below.
    auto event = Events::running(_decoParam.eventId);
    return event && event->constantData->max_deco_point > 0
               ? Events::decoPointsOf(*event) / event->constantData->max_deco_point
               : 0;
}

void DecoObjectPreviewerUI::OnClickGet() {
    // If the controller refuses, the screen stays open and nothing is celebrated.
    if (!Events::controller().TakeEventDeco(_decoParam.eventId)) return;
    if (auto screen = Events::controller().GetConnectedEventUI()) screen->SetEventSpecialDecoInfo();
    Close();
    ClaimButton::celebrate(Events::asReward(Events::reward(Event_Reward_Type::Deco, _decoParam.decoId, 1)),
                           getButton->transform().position());
}
