#pragma once

#include "engine/content/Palette.h"
#include "engine/math/Random.h"
#include "engine/object/Object.h"
#include "engine/template/Template.h"
#include "engine/ui/Sprite.h"

namespace engine {

/// One small thing that an emitter gave off.
struct Particle {
    Vec3 position, velocity, angles, spin;
    float size, age, life;
    float part() const { return age / life; } ///< of its life that is over
};

/// Gives off small things that fly and fade: flames, smoke, hearts, rain. In the world each is a copy of a template's
/// shapes, on a screen a sprite. Values that change over a particle's life are lists, spread evenly from its first
/// moment to its last.
class Emitter : public Component {
public:
    FIELDS(Emitter, shape, sprite, playing_, seconds, rate, burst, life, area, direction, spread, speed, pull, drag,
           size, sizes, colors, alphas, spin, glow, along, follows)

    Asset<Template> shape;
    Asset<Sprite> sprite;

    float seconds = 0; ///< how long it gives off, 0 for ever
    float rate = 10;   ///< particles a second
    int burst = 0;     ///< and so many at once when it begins
    Vec2 life{1, 1};   ///< seconds: the least and the most
    Vec3 area;         ///< half the size of the box they begin in
    Vec3 direction{0, 1, 0};
    float spread = 0; ///< how many degrees they stray from that
    Vec2 speed{1, 1};
    Vec3 pull;      ///< what is added to their velocity each second
    float drag = 0; ///< share of the velocity that is lost each second
    Vec2 size{1, 1};
    std::vector<float> sizes{1}, alphas{1}; ///< over their life
    std::vector<PaletteColor> colors;       ///< over their life; none: as the shape or sprite is
    Vec2 spin;                              ///< degrees a second
    float glow = 0;
    bool along = false;   ///< they point the way they fly
    bool follows = false; ///< they move along with the emitter, as they always do on a screen

    // All three mean the emitters below its object, too.
    void play();  ///< from the beginning
    void stop();  ///< no new ones; those that fly live on
    void clear(); ///< stops, and nothing is left at once
    bool alive() const { return playing_ || !particles_.empty(); }

    const std::vector<Particle>& particles() const { return particles_; }
    float sizeOf(const Particle& particle) const;
    Color colorOf(const Particle& particle) const;

protected:
    void onFieldsSet() override;
    void onCreate() override;
    void onEnable() override;
    void onFrame() override;

private:
    friend class ParticleMeshes;
    template <class Step> void each(Step step);
    void begin();
    void emit(float age);
    void fly(float delta);
    /// Whether particles are placed in the units of the object instead of the world's.
    bool staysBelow() const { return follows || transform().isRect(); }

    std::vector<Particle> particles_;
    Random random_; ///< its own, so that no picture changes what the game draws from its dice
    bool playing_ = true;
    float age_ = 0, due_ = 0; ///< of the emitter; of the next particle
};

} // namespace engine
