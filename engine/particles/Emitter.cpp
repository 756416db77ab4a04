/*
 * Simulates the particles of one emitter and leaves the drawing to a component that it adds beside
 * itself. Enabling only asks for a start; the next onFrame calls begin(), then advance() moves
 * what flies, gives off what is due and closes the round. Particles on a screen stay in the
 * emitter's units, the others are turned into world values when they are given off. Drawers read
 * the list and ask sizeOf and colorOf for the look at a particle's present age.
 */
#include "engine/particles/Emitter.h"

#include "engine/particles/ParticleShapes.h"
#include "engine/particles/ParticleSprites.h"
#include "engine/particles/ScreenParticles.h"
#include "engine/time/Clocks.h"

namespace engine {

COMPONENT(Emitter)

void Emitter::onFieldsSet() {
    // along() takes the last index as size() - 1, which would wrap around for an empty list.
    if (sizes.empty() || alphas.empty()) throw Error("sizes and alphas have at least one value");
    // Ages are divided by life, and the round's age is taken modulo seconds.
    if (life.x <= 0 || seconds <= 0) throw Error("a particle, and a round, last longer than 0 seconds");
}

/// The copy of an emitter that was already at work has one.
template <class Drawing> static void needDrawing(Object& object) {
    if (!object.get<Drawing>()) object.add<Drawing>();
}

void Emitter::onCreate() {
    random_.reseed(id());
    // Being a rect comes first: on a screen, a shape is not drawn.
    if (transform().isRect())
        needDrawing<ScreenParticles>(object());
    else if (shape)
        needDrawing<ParticleShapes>(object());
    else
        needDrawing<ParticleSprites>(object());
}

void Emitter::onEnable() {
    particles_.clear();
    begins_ = true;
}

// What it is told

template <class Step> void Emitter::each(Step step) {
    for (const Ref<Emitter>& emitter : object().findAll<Emitter>()) step(*emitter);
}

void Emitter::play() {
    each([](Emitter& emitter) { emitter.begin(); });
}
void Emitter::stop() {
    each([](Emitter& emitter) { emitter.playing_ = false; });
}
void Emitter::clear() {
    each([](Emitter& emitter) {
        emitter.playing_ = false;
        emitter.particles_.clear();
    });
}

// Giving off

void Emitter::begin() {
    playing_ = true;
    // Keeps onFrame from beginning a second time after play().
    begins_ = false;
    age_ = due_ = 0;
    for (int i = 0; i < burst; i++) emit(0);
    constexpr float step = 1 / 20.f;
    // Runs through the longest life in steps of 0.05 seconds, about 40 for a life of 2. A single
    // round shorter than that ends within this loop.
    for (float past = 0; warm && past < life.y; past += step) advance(step);
}

void Emitter::onFrame() {
    if (begins_ && playing_) begin();
    advance(clocks().gameDelta());
}

void Emitter::advance(float delta) {
    // Flies before giving off, since emit() already moves new particles ahead by their age.
    fly(delta);
    if (!playing_) return;
    // At a rate of 10, a frame of 0.25 seconds makes 2.5 due: two particles aged 0.15 and 0.05
    // seconds, and 0.5 is carried over. A rate of 0 never gets to the division.
    for (due_ += rate * delta; due_ >= 1; due_--) emit((due_ - 1) / rate);
    age_ += delta;
    if (age_ < seconds) return;
    // A frame longer than several rounds still gives one burst, as old as the time since the last
    // round began.
    age_ = std::fmod(age_, seconds);
    playing_ = loops;
    for (int i = 0; i < burst && loops; i++) emit(age_);
}

/// Adds a particle that has been flying for `age` seconds.
void Emitter::emit(float age) {
    auto between = [&](Vec2 range) { return random_.range(range.x, range.y); };
    auto within = [&](float reach) { return random_.range(-reach, reach); };
    // The axis to tilt around: on a screen the one out of it, so that particles stay in the plane,
    // else a random one square to the direction.
    Vec3 aside = transform().isRect() ? Vec3{0, 0, 1} : normalized(cross(direction, random_.inSphere()));
    Particle particle{.position = random_.inSphere() * area,
                      .velocity = Quat::axis(aside, within(spread)) * normalized(direction) * between(speed),
                      .size = between(size),
                      .age = age,
                      .life = between(life),
                      .chance = random_.range(0.f, 1.f)};
    if (spin != Vec2{}) {
        particle.angles = Vec3{within(180), within(180), within(180)};
        particle.spin = normalized(particle.angles) * between(spin);
    }
    if (!transform().isRect()) {
        particle.position = transform().toWorld(particle.position);
        particle.velocity = transform().matrix().direction(particle.velocity);
        // The height is what size measures, so the vertical scale counts.
        particle.size *= transform().scale().y;
    }
    particle.position += particle.velocity * age;
    particles_.push_back(particle);
}

void Emitter::fly(float delta) {
    // Two half steps keep as much as one whole step, whatever the frame rate. A drag of 1 keeps
    // about 37% after a second.
    float kept = std::exp(-drag * delta);
    for (Particle& particle : particles_) {
        particle.age += delta;
        if (stray > 0) {
            // Chance shifts both pace and phase, so that neighbours do not sway in step.
            float t = particle.age * (1 + particle.chance), phase = particle.chance * 40;
            Vec3 push{std::sin(t * 2.1f + phase), std::sin(t * 1.7f + phase * 2), std::cos(t * 1.9f + phase * 3)};
            particle.velocity += push * (stray * delta);
        }
        particle.velocity = (particle.velocity + pull * delta) * kept;
        particle.position += particle.velocity * delta;
        particle.angles += particle.spin * delta;
    }
    std::erase_if(particles_, [](const Particle& particle) { return particle.age >= particle.life; });
}

// How they look

/// The value at a part of the way through a list, 0 to 1.
template <class Value, class T> static Value along(const std::vector<T>& values, float part) {
    // For {1, 3, 2} at 0.75 the place is 1.5, halfway from 3 to 2, so 2.5. Beyond the end the last
    // value holds, as for a particle given off older than its life.
    float place = part * float(values.size() - 1);
    size_t i = std::min(size_t(place), values.size() - 1), next = std::min(i + 1, values.size() - 1);
    return lerp(Value(values[i]), Value(values[next]), place - float(i));
}

float Emitter::sizeOf(const Particle& particle) const {
    return particle.size * along<float>(sizes, particle.age / particle.life);
}

Color Emitter::colorOf(const Particle& particle) const {
    float part = particle.age / particle.life;
    Color color = colors.empty() ? white : along<Color>(colors, part);
    return color.withAlpha(along<float>(alphas, part));
}

} // namespace engine
