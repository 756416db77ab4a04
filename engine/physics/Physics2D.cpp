/*
 * Runs a Box2D world in the space of its own object. Each fixed step remakes the bodies of rects
 * that others changed, advances the world, writes moving bodies back to their rects and then tells
 * the triggers. The pose stored in a collider links these stages: a rect that differs from it was
 * changed from outside. Box2D gets metres, the rects get units.
 */
#include "engine/physics/Physics2D.h"

#include "engine/object/Object.h"
#include "engine/physics/Body2D.h"
#include "engine/physics/Collider2D.h"
#include "engine/time/Clocks.h"

#include <box2d/box2d.h>

namespace engine {

COMPONENT(Physics2D)

/// Box2D is made for things of about a metre, which is this many units.
static constexpr float metre = 100;

static b2Vec2 metres(Vec3 units) { return {units.x / metre, units.y / metre}; }
/// How far a pose is turned, in radians.
static float turnOf(const Mat4& pose) { return std::atan2(pose.m[1], pose.m[0]); }
static Collider2D& colliderOf(const b2Body* body) {
    return *reinterpret_cast<Collider2D*>(const_cast<b2Body*>(body)->GetUserData().pointer);
}

Physics2D::Physics2D()
    : world_(std::make_unique<b2World>(b2Vec2_zero)) {}
Physics2D::~Physics2D() = default;

b2Body* Physics2D::makeBody(Collider2D& collider) {
    const Transform& rect = collider.transform();
    collider.pose_ = rect.matrixWithin(object());
    collider.size_ = rect.size();
    Ref<Body2D> mover = collider.get<Body2D>();

    b2BodyDef place;
    place.type = mover && !mover->fixed() ? b2_dynamicBody : b2_staticBody;
    place.position = metres(collider.pose_.position());
    place.angle = turnOf(collider.pose_);
    place.linearDamping = 0.1f;
    place.angularDamping = 1; // or balls would roll for ever
    // The way back from body to component, which colliderOf() takes.
    place.userData.pointer = reinterpret_cast<uintptr_t>(&collider);
    b2Body* body = world_->CreateBody(&place);

    constexpr float smallest = 0.01f;
    // Box2D bodies have no scale, so it goes into the shape: a rect 200 wide at scale 0.5 gets a
    // half width of 50 units, or 0.5 metres.
    Vec2 scale{length(collider.pose_.direction({1, 0, 0})), length(collider.pose_.direction({0, 1, 0}))};
    b2Vec2 middle = metres(rect.area().center() * scale), half = metres(collider.size_ * scale * 0.5f);
    // A rect without width or height would make a polygon without area.
    half = b2Max(half, {smallest, smallest});
    b2CircleShape circle;
    circle.m_p = middle;
    circle.m_radius = half.x;
    b2PolygonShape box;
    box.SetAsBox(half.x, half.y, middle, 0);

    b2FixtureDef surface;
    surface.shape = collider.round_ ? static_cast<const b2Shape*>(&circle) : &box;
    surface.density = 1;
    surface.restitution = collider.bounce_;
    surface.friction = collider.friction_;
    surface.isSensor = collider.trigger_;
    body->CreateFixture(&surface);
    return body;
}

void Collider2D::push(Vec2 velocity) {
    // Multiplying by the mass makes the change of speed the same for light and heavy bodies: 300
    // units a second add 3 metres a second. The last argument wakes a sleeping body.
    if (body_) body_->ApplyLinearImpulseToCenter(body_->GetMass() * metres(velocity), true);
}

void Physics2D::onFixedStep() {
    followRects();
    // The default of 2000 units becomes 20 metres.
    world_->SetGravity({0, -gravity_ / metre});
    world_->Step(Clocks::fixedDelta, 8, 3);
    moveRects();
    tellTriggers();
}

/// Rects that others moved or resized since the last step.
void Physics2D::followRects() {
    for (b2Body *body = world_->GetBodyList(), *next; body; body = next) {
        // Read first, because rejoin() destroys this body. Box2D puts new bodies at the front of
        // its list, so the loop doesn't meet them.
        next = body->GetNext();
        Collider2D& collider = colliderOf(body);
        const Transform& rect = collider.transform();
        if (rect.matrixWithin(object()) != collider.pose_ || rect.size() != collider.size_) collider.rejoin();
    }
}

void Physics2D::moveRects() {
    for (const b2Body* body = world_->GetBodyList(); body; body = body->GetNext()) {
        if (!body->IsAwake() || body->GetType() != b2_dynamicBody) continue;
        Collider2D& collider = colliderOf(body);
        Mat4 parent = collider.object().parentOrScene()->transform().matrixWithin(object());
        // Box2D knows no depth, so the rect keeps the one it had.
        Vec3 place{body->GetPosition().x * metre, body->GetPosition().y * metre, collider.pose_.position().z};
        Transform& rect = collider.transform();
        rect.setLocalPosition(parent.inverse().point(place));
        // The parent's turn is taken off, as the body's angle is that within the whole space.
        rect.setLocalRotation(Quat::axis({0, 0, 1}, (body->GetAngle() - turnOf(parent)) / degrees));
        // Read back from the rect, so that the next followRects() finds an equal matrix; otherwise
        // it would remake the body and lose its speed.
        collider.pose_ = rect.matrixWithin(object());
    }
}

void Physics2D::tellTriggers() {
    std::vector<std::pair<Ref<Collider2D>, Ref<Collider2D>>> found; // who is told may remove any of them
    for (const b2Body* body = world_->GetBodyList(); body; body = body->GetNext()) {
        if (!colliderOf(body).trigger_) continue;
        // Box2D makes contacts only where at least one body is dynamic, so a fixed trigger doesn't
        // notice a wall.
        for (const b2ContactEdge* edge = body->GetContactList(); edge; edge = edge->next)
            if (edge->contact->IsTouching()) found.emplace_back(&colliderOf(body), &colliderOf(edge->other));
    }
    for (auto& [trigger, other] : found)
        if (trigger && other) trigger->inside(other);
}

} // namespace engine
