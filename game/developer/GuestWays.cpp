/*
 * Draws debug lines in the running game: a red circle around each strolling area and a yellow line
 * along each guide's path. Show() starts or stops one routine, which redraws at a fixed pace.
 */
#include "game/developer/GuestWays.h"

#include "game/actors/BaseActor.h"
#include "game/actors/wandering/WanderingArea.h"
#include "game/framework/developer/Debug.h"
#include "game/shell/GameScene.h"

COMPONENT(GuestWays)

static constexpr float pace = 0.25f; ///< seconds between two drawings
static constexpr Vec3 aboveGround{0, 0.1f, 0};

void GuestWays::Show(bool shown) {
    // Stopping first keeps a second Show(true) from leaving two routines drawing at once.
    _drawing.stop();
    if (shown) _drawing = _DrawAll();
}

Routine GuestWays::_DrawAll() {
    // The wait stands in the loop header, so that continue passes through it too and a missing
    // scene doesn't spin.
    for (;; co_await gameSeconds(pace)) {
        auto game = scenes().findFirst<GameScene>();
        if (!game) continue;
        const Object& world = *game->object().parentOrScene();
        for (const auto& area : world.findAll<WanderingArea>(Hidden::Skip))
            _DrawSphere(area->transform().position(), area->range);
        for (const auto& guide : world.findAll<AstarAI>(Hidden::Skip)) {
            Vec3 from = guide->transform().position();
            for (Vec3 next : guide->PathList()) {
                // Each line lasts for one pace, until the next round draws it anew.
                Debug::DrawLine(from + aboveGround, next + aboveGround, Color{1, 0.9f, 0.2f, 1}, pace);
                from = next;
            }
        }
    }
}

void GuestWays::_DrawSphere(Vec3 middle, float range) {
    constexpr int sides = 24;
    auto corner = [&](int i) {
        const float angle = 2 * pi * float(i) / sides;
        return middle + aboveGround + Vec3{std::cos(angle), 0, std::sin(angle)} * range;
    };
    for (int i = 0; i < sides; i++) Debug::DrawLine(corner(i), corner(i + 1), Color{1, 0.1f, 0.1f, 1}, pace);
}
