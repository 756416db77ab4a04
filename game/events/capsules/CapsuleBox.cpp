/*
 * Keeps capsules as bodies on the screen and has a model in the scene follow each of them. Lay and
 * Add copy a template, the exits note which capsule touched them, and the late frame makes missing
 * models and moves all of them to their bodies. TakeOut ends a body and hands its model to the
 * caller, who must destroy it.
 */
#include "game/events/capsules/CapsuleBox.h"

#include "engine/physics/Body2D.h"
#include "game/data/Draw.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/events/kit/EventStage.h"
#include "game/framework/sound/SoundManager.h"

COMPONENT(EventCapsule)
COMPONENT(CapsuleBox)

static constexpr float unit = 0.01f; ///< of the scene, for one of the screen

void EventCapsule::OnClick() { object().findAbove<CapsuleBox>()->clicked(*this); }

void CapsuleBox::onCreate() {
    if (auto screen = object().findAbove<EventBaseUI>()) _stage = screen->object().find<EventStage>();
    capsule->hide();
    for (int slot = 0; slot < int(exits.size()); slot++)
        exits[size_t(slot)]->inside.add(
            {this, [this, slot](Ref<Collider2D> other) { _SetCapsuleExitSlot(other, slot); }});
}

// Only the look is noted here. The model comes with a later late frame, so a capsule taken out
// before that has none.
void CapsuleBox::_Make(const Content& content, Vec2 place) {
    Object& made = capsule->copy(&object());
    made.transform().setAnchoredPosition(place);
    made.show();
    Ref<EventCapsule> filled = made.get<EventCapsule>();
    filled->numIdx = content.numIdx;
    filled->look = content.look;
    _capsules.push_back(filled);
}

void CapsuleBox::Lay(const std::vector<Content>& contents) {
    Empty();
    // Drain may have switched the floor off, and new capsules would fall through.
    floor->setEnabled(true);
    // Content 5 goes to column 1, second from below; whatever exceeds 16 is left out. The stray
    // keeps columns from standing exactly straight.
    for (size_t i = 0; i < std::min(contents.size(), most); i++) {
        Vec2 cell{float(i / columnHeight), float(i % columnHeight)};
        Vec2 stray{float(dice().range(-5, 5)), float(dice().range(0, 10))};
        _Make(contents[i], first + apart * cell + stray);
    }
}

void CapsuleBox::Add(const Content& content) { _Make(content, added); }

void CapsuleBox::Empty() {
    while (!_capsules.empty())
        if (Ref<Object> model = TakeOut(*_capsules.back())) model->destroyNow();
}

// The model is fetched before the body is destroyed. The reference that was passed in must not be
// used afterwards.
Ref<Object> CapsuleBox::TakeOut(EventCapsule& capsule) {
    Ref<Object> model = capsule.model;
    std::erase(_capsules, Ref<EventCapsule>(&capsule));
    capsule.object().destroyNow();
    return model;
}

static Ref<EventCapsule> lowestOf(const std::vector<Ref<EventCapsule>>& capsules) {
    auto lowest = std::ranges::min_element(capsules, {}, [](auto& capsule) { return capsule->Place().y; });
    return lowest == capsules.end() ? nullptr : *lowest;
}

Ref<EventCapsule> CapsuleBox::Lowest() const { return lowestOf(_capsules); }

// If capsules 3 and 7 have touched an exit and 1 has not, 3 comes next.
Ref<EventCapsule> CapsuleBox::Next() const {
    Ref<EventCapsule> next;
    for (auto& capsule : _capsules)
        if (capsule->exitSlotIdx != -1 && (!next || capsule->numIdx < next->numIdx)) next = capsule;
    return next ? next : Lowest();
}

void CapsuleBox::_SetCapsuleExitSlot(Ref<Collider2D> other, int slot) {
    if (auto capsule = other->get<EventCapsule>()) capsule->exitSlotIdx = slot;
}

bool CapsuleBox::IsInside(Vec2 place) const {
    // A round box uses only room.x, as its radius.
    return round ? length(place) <= room.x : std::fabs(place.x) <= room.x && std::fabs(place.y) <= room.y;
}

void CapsuleBox::Shake() {
    playSound(shakeSound);
    for (auto& capsule : _capsules)
        capsule->get<Body2D>()->push({dice().range(-500.f, 500.f), dice().range(500.f, 1100.f)});
}

void CapsuleBox::Drain() { floor->setEnabled(false); }

void CapsuleBox::_FollowScene(Object& glass) {
    Vec3 middle = _stage->stage()->transform().toLocal(glass.transform().position());
    // Two points one unit apart in the scene show how large it looks on the screen: 120 apart
    // there gives a scale of 1.2.
    Vec2 seen = _stage->Seen(middle), beside = _stage->Seen(middle + Vec3{1, 0, 0});
    // While the view stands still, the box is left alone.
    if (seen == _seen && beside == _seenBeside) return;
    _seen = seen;
    _seenBeside = beside;
    transform().setAnchoredPosition(seen);
    transform().setLocalScale((beside.x - seen.x) * unit);
}

void CapsuleBox::onLateFrame() {
    if (!_stage || !_stage->stage()) return;
    if (!_glass) _glass = _stage->stage()->find("capsules");
    _FollowScene(*_glass);
    for (auto& capsule : _capsules) {
        Ref<Object>& model = capsule->model;
        // A model is made once, in the size of its body: a width of 80 gives a scale of 0.8.
        if (!model) {
            model = &capsule->look->make(_glass);
            model->setLayerOfAll(uiLayer);
            model->transform().setLocalScale(capsule->transform().size().x * unit);
        }
        Vec2 place = capsule->Place() * unit;
        model->transform().setLocalPosition({place.x, place.y, 0});
        model->transform().setLocalRotation(capsule->transform().localRotation());
    }
}
