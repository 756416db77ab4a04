/*
 * Plays the steps of a try as routines that the caller awaits in turn: TakeCoin, SelectExit,
 * LetOut, then PutAway. Coin and prize are pictures on the screen, while lever, lamps and capsule
 * belong to the scene and are looked up by name. LetOut keeps the model of the opened capsule
 * until PutAway destroys it.
 */
#include "game/events/capsules/CapsuleMachine.h"

#include "engine/motion/Animator.h"
#include "engine/motion/Sequence.h"
#include "engine/particles/Emitter.h"
#include "engine/ui/Image.h"
#include "game/events/capsules/CapsuleBox.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/events/kit/EventStage.h"
#include "game/framework/sound/SoundManager.h"

COMPONENT(CapsuleMachine)

static Ref<EventStage> stageAround(const Object& object) {
    // The object must stand below an EventBaseUI, as this is not checked.
    return object.findAbove<EventBaseUI>()->object().find<EventStage>();
}

// Noted before the first flight, since each one ends by putting the coin back here.
void CapsuleMachine::onCreate() { _coinHome = coin->transform().place(); }

/// The screen may have closed in the middle of it all.
void CapsuleMachine::onEnable() {
    // A flight still under way would carry the coin off again after it was put back, so it is
    // stopped first.
    killMotions(coin);
    coin->transform().setPlace(_coinHome);
    coin->hide();
    prize->hide();
}

Ref<Object> CapsuleMachine::_Thing(std::string_view name) const { return stageAround(object())->stage()->find(name); }

Vec3 CapsuleMachine::_PlaceOnScreen(std::string_view name) const {
    Ref<EventStage> stage = stageAround(object());
    // From the world into the space of the stage, then to where the view shows it, and back to a
    // world place on the screen.
    Vec2 seen = stage->Seen(stage->stage()->transform().toLocal(_Thing(name)->transform().position()));
    return stage->transform().toWorld({seen.x, seen.y, 0});
}

Routine CapsuleMachine::TakeCoin(Asset<Sprite> look) {
    constexpr float flight = 0.6f, turn = 0.25f, most = 0.3f;
    Vec3 start = coin->transform().position(), end = _PlaceOnScreen("coinSlot");
    // With 400 between start and slot, the coin strays 120 sideways at most.
    Vec2 reach{std::fabs(start.x - end.x) * most, std::fabs(start.y - end.y) * most};
    float height = end.y + dice().range(0.f, reach.y);
    // First to a height at or above the slot, then along it, and last down into the slot.
    std::vector<Vec3> path{{start.x + dice().range(0.f, reach.x), height, 0},
                           {end.x - dice().range(0.f, reach.x), height, 0},
                           {end.x, end.y, 0}};
    coin->get<Image>()->setSprite(look);
    coin->show();
    playSound(capsuleCoinFlySound);
    Motion flying = follow(coin, path, flight).ease(Ease::InOutSine);
    co_await until([&flying] { return !flying.playing(); });
    playSound(capsuleCoinInSound);
    coin->hide();
    coin->transform().setPlace(_coinHome);

    playSound(capsuleLeverSound);
    Ref<Object> lever = _Thing("lever");
    Motion turning = spin(lever, {0, 0, capsuleLeverRotateValue}, turn).ease(Ease::InSine);
    co_await until([&turning] { return !turning.playing(); });
    turning = spin(lever, {}, turn).ease(Ease::InSine);
    co_await until([&turning] { return !turning.playing(); });
}

void CapsuleMachine::_Light(int lamp) {
    for (int i = 0; i < lights; i++) _Thing("light" + std::to_string(i))->setShown(i == lamp);
}

Routine CapsuleMachine::SelectExit(int exitSlotIdx) {
    constexpr float first = 0.05f, slower = 0.025f;
    // One full round comes before the chosen lamp. With 3 lamps and exit 2 the steps run from 0 to
    // 5 and light 0, 1, 2, 0, 1, 2. A capsule that touched no exit has -1 and counts as exit 0.
    int last = std::max(exitSlotIdx, 0) + lights;
    for (int step = 0; step <= last; step++) {
        _Light(step % lights);
        playSound(capsuleSelectSound);
        // The waits grow from 0.05 seconds at step 0 to 0.175 at step 5.
        co_await gameSeconds(first + slower * float(step));
    }
}

Routine CapsuleMachine::LetOut(Ref<EventCapsule> capsule, Asset<Sprite> content) {
    constexpr float drop = 0.3f, out = 0.4f, pause = 0.12f, open = 0.4f, look = 0.45f;
    playSound(capsuleOutSound);
    // The capsule itself is gone after this, and only its model plays on.
    _given = get<CapsuleBox>()->TakeOut(*capsule);
    Transform& ball = _given->transform();
    // Read before the reset below, as the later growth is measured by it.
    float size = ball.localScale().x;
    Motion moving = moveLocal(_given, ball.localPosition() - Vec3{0, size * 1.5f, 0}, drop).ease(Ease::InQuad);
    co_await until([&moving] { return !moving.playing(); });

    playSound(capsuleExitSound);
    // The ball changes its parent while out of view, then grows from nothing in the tray.
    _given->setParent(_Thing("tray"), Object::Pose::KeepLocal);
    ball.reset();
    ball.setLocalScale(0);
    Vec3 place = _Thing("shown")->transform().position();
    sequence()
        .append(scale(_given, size, out / 2).ease(Ease::OutBack))
        .wait(pause)
        .append(moveWorld(_given, place, out).ease(Ease::OutBack))
        .join(scale(_given, size * 2.4f, out).ease(Ease::OutBack))
        .join(spin(_given, {-20, 0, 360}, out));
    // The sequence takes 0.2 + 0.12 + 0.4 = 0.72 seconds, and one more pause lets the ball rest
    // before it opens.
    co_await gameSeconds(out / 2 + pause + out + pause);

    Ref<Object> lid = _given->find("lid");
    _Thing("confetti")->transform().setPosition(place);
    _Thing("confetti")->get<Emitter>()->play();
    _Thing("host")->find<Animator>()->fire("Cheering");
    moveLocal(lid, {0.25f, 0.8f, 0}, open).ease(Ease::OutQuad);
    spin(lid, {0, 0, -70}, open);
    prize->get<Image>()->setSprite(content);
    // The confetti was moved to the ball above, so the prize rises out of the open capsule.
    prize->transform().setPosition(_PlaceOnScreen("confetti"));
    prize->transform().setLocalScale(0);
    prize->show();
    Vec2 above = prize->transform().anchoredPosition() + Vec2{0, 60};
    move(prize, {above.x, above.y, 0}, open);
    scale(prize, 1, open).ease(Ease::OutBack);
    co_await gameSeconds(open + look);
}

void CapsuleMachine::PutAway() {
    prize->hide();
    if (_given) _given->destroyNow();
    // No lamp has the number -1, so all go dark. The stage may already be gone when this is
    // called.
    if (stageAround(object())->stage()) _Light(-1);
}
