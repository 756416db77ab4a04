#include "engine/particles/Emitter.h"

#include "engine/object/Object.h"
#include "engine/particles/ParticleMeshes.h"
#include "engine/particles/ParticleSprites.h"
#include "engine/time/Clocks.h"

namespace engine {

COMPONENT(Emitter)

void Emitter::onFieldsSet() {
    if (sizes.empty() || alphas.empty()) throw Error("sizes and alphas have at least one value");
    if (life.x <= 0) throw Error("a particle lives longer than 0 seconds");
}

void Emitter::onCreate() {
    random_.reseed(id());
    if (transform().isRect()) {
        if (!get<ParticleSprites>()) object().add<ParticleSprites>();
    } else if (!get<ParticleMeshes>()) {
        object().add<ParticleMeshes>();
    }
}

void Emitter::onEnable() {
    particles_.clear();
    if (playing_) begin();
}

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
    stop();
    each([](Emitter& emitter) { emitter.particles_.clear(); });
}

void Emitter::begin() {
    playing_ = true;
    age_ = due_ = 0;
    for (int i = 0; i < burst; i++) emit(0);
}

void Emitter::onFrame() {
    float delta = clocks().gameDelta();
    fly(delta);
    if (!playing_) return;
    age_ += delta;
    for (due_ += rate * delta; due_ >= 1; due_--) emit((due_ - 1) / rate);
    if (seconds > 0 && age_ >= seconds) playing_ = false;
}

/// Adds a particle that has been flying for `age` seconds.
void Emitter::emit(float age) {
    auto between = [&](Vec2 range) { return random_.range(range.x, range.y); };
    auto within = [&](float reach) { return random_.range(-reach, reach); };
    Vec3 way = normalized(direction);
    if (transform().isRect()) {
        way = Quat::euler(0, 0, within(spread)) * way;
    } else {
        Vec3 aside = normalized(cross(way, random_.inSphere()));
        way = Quat::axis(aside, within(spread)) * way;
    }
    Particle particle{{within(area.x), within(area.y), within(area.z)}, way * between(speed)};
    particle.size = between(size);
    particle.spin = Vec3{within(1), within(1), within(1)} * between(spin);
    particle.angles = spin == Vec2{} ? Vec3{} : Vec3{within(180), within(180), within(180)};
    particle.life = between(life);
    if (!staysBelow()) {
        particle.position = transform().toWorld(particle.position);
        particle.velocity = transform().matrix().direction(particle.velocity);
        particle.size *= transform().scale().y;
    }
    particle.position += particle.velocity * age;
    particle.age = age;
    particles_.push_back(particle);
}

void Emitter::fly(float delta) {
    for (Particle& particle : particles_) {
        particle.age += delta;
        particle.velocity += pull * delta - particle.velocity * std::min(drag * delta, 1.f);
        particle.position += particle.velocity * delta;
        particle.angles += particle.spin * delta;
    }
    std::erase_if(particles_, [](const Particle& particle) { return particle.age >= particle.life; });
}

/// The value at a part of the way through a list, 0 to 1.
template <class Value, class T> static Value valueAt(const std::vector<T>& values, float part) {
    float place = part * float(values.size() - 1);
    size_t i = std::min(size_t(place), values.size() - 1), next = std::min(i + 1, values.size() - 1);
    return lerp(Value(values[i]), Value(values[next]), place - float(i));
}

float Emitter::sizeOf(const Particle& particle) const { return particle.size * valueAt<float>(sizes, particle.part()); }

Color Emitter::colorOf(const Particle& particle) const {
    Color color = colors.empty() ? white : valueAt<Color>(colors, particle.part());
    return color.withAlpha(valueAt<float>(alphas, particle.part()));
}

} // namespace engine
