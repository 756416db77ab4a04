/*
 * Lets the player choose a party for one place and sends it out. Everything on view is drawn by
 * refresh from the travelers owned and from `_party`; a click on a slot goes to OnClickSlot, which
 * changes `_party` and calls refresh again. A tired traveler opens a panel for recovery instead,
 * and closing that panel refreshes as well. The start button hands the party to
 * ExplorationFactory, then shows the travelers walking off and closes the screen.
 */
#include "game/events/seasons/screens/TravelerExplorationUI.h"

#include "engine/motion/Animator.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"
#include "game/actors/models/PreviewActor.h"
#include "game/actors/parts/AttachPart.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/EventExplorationPlaceData.h"
#include "game/data/tables/SkillData.h"
#include "game/data/tables/TravelerData.h"
#include "game/economy/MoneyDataController.h"
#include "game/events/EventWords.h"
#include "game/events/kit/EventStage.h"
#include "game/events/seasons/screens/ExploringPanel.h"
#include "game/framework/Lists.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/localization/TimeUnits.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/Words.h"
#include "game/ui/params/EventParams.h"
#include "game/ui/widgets/Slots.h"

#include <array>

COMPONENT(TravelerExplorationUI)

static const CSVData::TravelerData& explorerRow(const DataObject::LocalTravelerData& traveler) {
    // The row is dereferenced at once, so each traveler needs one in the tables.
    return *Events::tables().GetTravelerDataInAll(traveler.id);
}

void TravelerExplorationUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideTopBar());
    _place = param.as<UI::UIParamTravelerExplorationData>()->placeData;
    // The party gets one place for each slot object, so one index serves both from here on.
    _party.assign(explorationSlots.size(), nullptr);
    explorationEffect->hide();
    backdrop->show();
    charSlotPanel->object().hide();
    titleTxt->show(_place->place_name);
    fatigueText->show("local_event_exploration_desc_02", _place->place_fatigue);
    timeText->showPhrase(Phrase::time(_place->place_time, TimeStyle::TwoUnits));
    refresh();
    // Comes after refresh, when the list has its slots, and takes it back to its start.
    originSlot->findAbove<ScrollView>()->setOffset({});
}

void TravelerExplorationUI::refresh() {
    auto& roster = LocalUserInfo::Instance()->Traveler.Travelers;
    showSlots(*originSlot, int(roster.size()),
              [&](Object& slot, int index) { fillSlot(slot, &roster[size_t(index)], true); });
    for (size_t index = 0; index < _party.size(); index++) fillSlot(*explorationSlots[index], _party[index], false);
    // One member is enough to set out; the other slots may stay empty.
    startBtn->setInteractable(std::ranges::any_of(_party, [](Traveler member) { return bool(member); }));
}

bool TravelerExplorationUI::isTired(Traveler traveler) const {
    int fatigue = ExplorationFactory::FatigueOf(*traveler).currFatigue;
    // With a maximum of 100 and a place that costs 30, a fatigue of 69 may still go and 70 may
    // not. A fully rested traveler is never tired, however much the place costs.
    return fatigue > 0 && fatigue + _place->place_fatigue >= explorerRow(*traveler).fatigue_max;
}

void TravelerExplorationUI::fillSlot(Object& slot, Traveler traveler, bool isInRoster) {
    // Set before the early return, so an empty slot also gets a handler, bound to no traveler,
    // which OnClickSlot ignores.
    slot.get<Button>()->click.set({this, [=, this] { OnClickSlot(traveler, isInRoster); }});
    slot.find("filled")->setShown(bool(traveler));
    slot.find("vacant")->setShown(!traveler);
    if (!traveler) return;
    const auto& row = explorerRow(*traveler);
    slot.find("travelerImg")->get<Image>()->setSprite(row.UiIcon());
    slot.find("travelerMark")->get<Image>()->setSprite(DefsFunc::GetHappyLevelIcon(traveler->hlv));
    slot.find("travelerTxt")->get<LocalFont>()->show(row.local_name);
    // The bar shows the strength that is left: a fatigue of 30 out of 100 gives 0.7.
    slot.find<Slider>()->setValue(1 -
                                  float(ExplorationFactory::FatigueOf(*traveler).currFatigue) / float(row.fatigue_max));

    int skillId = row.skill_effect_type_id;
    // The test needs the ids of the exploration skills to lie in one run from `timeSkill` to
    // `tokenSkill`; skills outside it show no icon here.
    bool explores = skillId >= ExplorationFactory::timeSkill && skillId <= ExplorationFactory::tokenSkill;
    auto skill = explores ? Events::tables().GetSkillData(skillId) : nullptr;
    auto skillImg = slot.find("travelerSkill");
    skillImg->setShown(bool(skill));
    if (skill)
        skillImg->get<Image>()->setSprite(ResourceManager::LoadSpriteFromAtlas(skill->icon_path, skill->icon_name));

    bool isAway = ExplorationFactory::IsTravelerExploration(traveler->id);
    slot.find("selectObj")->setShown(isInRoster && contains(_party, traveler));
    slot.find("minusObj")->setShown(!isInRoster);
    slot.find("conditionObj")->setShown(isInRoster && (isAway || isTired(traveler)));
    // Being away wins over being tired when both are true.
    slot.find("conditionTxt")
        ->get<LocalFont>()
        ->show(isAway ? "local_event_exploration_state_01" : "local_event_exploration_state_02");
}

void TravelerExplorationUI::OnClickSlot(Traveler traveler, bool isInRoster) {
    if (!traveler || ExplorationFactory::IsTravelerExploration(traveler->id)) return;
    // A member is taken out by its slot in the party, not by a second click in the roster.
    if (isInRoster && contains(_party, traveler)) return;
    // A click in the party leaves a gap at that slot, and the next traveler chosen fills the first
    // gap: A, none, C becomes A, B, C. With no gap the party stays as it is. The tired case
    // returns without a refresh, because the panel does that when it closes.
    if (!isInRoster)
        std::ranges::replace(_party, traveler, Traveler());
    else if (isTired(traveler))
        return ShowFatiguePanel(traveler);
    else if (auto empty = std::ranges::find(_party, Traveler()); empty != _party.end())
        *empty = traveler;
    refresh();
}

void TravelerExplorationUI::ShowFatiguePanel(Traveler traveler) {
    const auto& constants = Events::tables().constantData();
    const auto& row = explorerRow(*traveler);
    // Asks for the fatigue at each call, so the label and the price follow a recovery while the
    // panel is open. A fatigue of 12 at 2 rubies each costs 24.
    auto fatigue = [traveler] { return ExplorationFactory::FatigueOf(*traveler); };
    charSlotPanel->ShowPanel(
        {.picture = row.UiIcon(),
         .name = Phrase(row.local_name),
         .adEffect = Phrase("local_event_ad_fatigue_recovery", constants.fatigue_ad_recovery_amount),
         .showState =
             [fatigue, most = row.fatigue_max](LocalFont& label) {
                 label.show("local_event_exploration_fatigue", fmt::format("{}/{}", fatigue().currFatigue, most));
             },
         .rubies = [fatigue, each = constants.fatigue_exchange_by_ruby] { return fatigue().currFatigue * each; },
         .hurry = [fatigue](bool isAd) { ExplorationFactory::MinusFatigueData(fatigue(), isAd); },
         .closed = {this, &TravelerExplorationUI::refresh}});
}

void TravelerExplorationUI::_SetOut(const DataObject::LocalTravelerData& traveler, size_t index) {
    constexpr std::array places{"first", "second", "third"};
    // `at` throws for an index above 2, so a party may have at most three members.
    PreviewActor& walker =
        TravelerController::Instance()->MakeDressedModel(traveler, road->stage()->find(places.at(index)));
    // A back that already carries an AttachPart is left alone; otherwise the traveler's own
    // belonging there is switched off before the day-pack is added.
    if (auto back = walker.GetAttachPivot(AttachPivotType::Back); !back->find<AttachPart>()) {
        ModelActor::ShowOwnBelonging(back, AttachPivotType::Back, false);
        Asset<Template>::find("day-pack")->make(back);
    }
    // Done after the day-pack is made, so that the pack gets the layer of the stage too.
    walker.object().setLayerOfAll(road->stage()->layer());
    walker.animator->set("State", int(LowerBodyState::Moving));
    walker.animator->set("Speed", 1);
}

/// Whoever has set out needs nothing more from it.
void TravelerExplorationUI::OnUpdateUI(const UI::UIData&) {
    if (explorationEffect->shown()) Close();
}

Routine TravelerExplorationUI::OnClickStartExploration() {
    // Held until the routine ends, so no slot or button answers during the departure.
    Hold busy = blockInput();
    // The gaps are removed from a copy, so places on the road are taken in order: none, B, C sends
    // B first and C second, while `_party` keeps its slots.
    std::vector<Traveler> members = _party;
    std::erase(members, Traveler());
    ExplorationFactory& explorations = MoneyDataController::Instance()->ExplorationFactory;
    // The event may have ended while the party was being chosen.
    if (!explorations.IsEventPlaying()) {
        toast("local_event_end_popup_ui_title");
        co_return Close();
    }
    // The exploration starts before the scene, so closing early through OnUpdateUI loses only the
    // animation.
    explorations.StartExploration(members, *_place);

    goalImg->setSprite(ResourceManager::LoadSpriteFromAtlas(_place->place_atlas, _place->place_img));
    goalTxt->show(_place->place_name);
    backdrop->hide(); // two scenes would stand in each other
    explorationEffect->show();
    explorationEffect->moveToFront();
    for (size_t index = 0; index < members.size(); index++) _SetOut(*members[index], index);
    // Not awaited: it runs beside the animation of the stage, and only the latter decides when the
    // screen closes.
    play("Depart");
    co_await play(*road->stage(), "Depart");
    Close();
}
