/*
 * Fills a reward card with its icon, name, amount and grade, and animates it on the table. SetData
 * has to come first, since Execute counts by the reward and recipe stored there. Deal and
 * DoLoopAni both stop the card's motions before they begin, so the floating has to wait until the
 * dealing is over.
 */
#include "game/events/pot/EventRewardCard.h"

#include "engine/motion/Sequence.h"
#include "game/events/EventWords.h"
#include "game/items/InventoryController.h"
#include "game/ui/widgets/DecoGradeUI.h"

COMPONENT(EventRewardCard)

void EventRewardCard::SetData(const DefsValue::EventRewardInfo& rewardInfo) {
    constexpr int good = 1, best = 2;
    _rewardInfo = rewardInfo;
    iconImg->setSprite(EventController::GetEventRewardItemIcon(rewardInfo.rewardType, rewardInfo.rewardId));
    nameTxt->showPlain("{0}", EventController::GetEventRewardItemName(rewardInfo.rewardType, rewardInfo.rewardId));
    countTxt->showPlain("{0}", rewardInfo.rewardAmount);
    // Grades beyond 0 to 2 borrow the nearest colour, so a 5 looks like a 2. The list needs an
    // entry for each of the three, as at() throws on a missing one.
    Color color = gradeColor.at(size_t(std::clamp(rewardInfo.grade, 0, best)));
    nameTxt->font()->setColor(color);
    countTxt->font()->setColor(color);
    normalBg->setShown(rewardInfo.grade < good);
    goodBg->setShown(rewardInfo.grade == good);
    bestBg->setShown(rewardInfo.grade >= best);
    bool isDeco = rewardInfo.rewardType == Event_Reward_Type::Deco;
    decoGradeUI->object().setShown(isDeco);
    if (isDeco) decoGradeUI->SetDeco(rewardInfo.rewardId);
    _craftData = rewardInfo.grade >= best ? Events::tables().GetEventCraftDataForSpecial(rewardInfo.rewardId) : nullptr;
    limitBox->setShown(bool(_craftData));
    // No real count is -1, so Execute writes the text at once, even if the last reward on this
    // card had the same count.
    _shownCount = -1;
    Execute();
}

void EventRewardCard::Execute() {
    if (!_craftData) return;
    int owned = InventoryController::Instance()->GetItemCount(_rewardInfo.rewardId);
    // The exchange stores the new count and hands back the old one, so the recipe is searched
    // again only after a change.
    if (owned == std::exchange(_shownCount, owned)) return;
    for (auto [itemId, amount] : MagicPotRules::IngredientsOf(*_craftData))
        if (itemId == _rewardInfo.rewardId) limitTxt->showPlain("{0}/{1}", owned, amount);
}

void EventRewardCard::_ShowFace(bool isUp) {
    front->setShown(isUp);
    back->setShown(!isUp);
}

void EventRewardCard::Deal(Vec3 from, Vec3 to, float delay) {
    constexpr float flight = 0.35f, halfTurn = 0.12f, small = 0.2f;
    Object& card = object();
    killMotions(&card);
    _ShowFace(false);
    card.transform().setAnchoredPosition({from.x, from.y});
    card.transform().setLocalScale({small, small, 1});
    card.transform().setLocalAngles({});
    scale(&card, 1, flight).delay(delay).ease(Ease::OutBack);
    move(&card, to, flight).delay(delay).ease(Ease::OutCubic);
    // With no delay the flight ends at 0.35 s and the two turns at 0.59 s, within dealSeconds. The
    // faces swap at 90 degrees, when the card is edge-on and the change can't be seen.
    sequence()
        .wait(delay + flight)
        .append(spin(&card, {0, 90, 0}, halfTurn).ease(Ease::InSine))
        .call(this, [this] { _ShowFace(true); })
        .append(spin(&card, {0, 0, 0}, halfTurn).ease(Ease::OutSine));
}

void EventRewardCard::DoLoopAni(bool start) {
    killMotions(&object());
    if (!start) return;
    Vec2 place = transform().anchoredPosition();
    move(&object(), {place.x, place.y + dice().range(10.f, 15.f), 0}, dice().range(1.4f, 1.7f))
        .ease(Ease::InOutSine)
        .loop(forever, Loop::BackAndForth);
}
