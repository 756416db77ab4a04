#pragma once

#include "engine/content/Palette.h"
#include "engine/math/Random.h"
#include "engine/object/Object.h"
#include "engine/render/Sprite.h"
#include "engine/template/Template.h"

namespace engine {

/// One small thing that an emitter gave off. It stays in the world where it is; on a screen it moves along with the
/// emitter, in whose units it is placed there.
struct Particle {
    Vec3 position, velocity, angles, spin;
    float size, age, life;
    float chance; ///< 0 to 1, its own
};

/// Gives off small things that fly and fade: flames, smoke, hearts, fireflies. In the world each is a copy of a
/// template's shapes, or a sprite that faces the camera; on a screen a sprite or a dot, drawn in its order. Values
/// that change over a particle's life are lists, spread evenly from its first moment to its last.
class Emitter : public Component {
public:
    FIELDS(Emitter, shape, sprite, playing_, rate, burst, seconds, loops, warm, life, area, direction, spread, speed,
           pull, drag, stray, size, sizes, colors, alphas, spin, glow, nearest)

    Asset<Template> shape;
    Asset<Sprite> sprite; ///< without one and without a shape particles are soft dots

    float rate = 10;   ///< particles a second
    int burst = 0;     ///< and so many at once when a round begins
    float seconds = 1; ///< a round
    bool loops = true; ///< round after round, until it is told to stop
    bool warm = false; ///< begins as if it had been going on for long
    Vec2 life{1, 1};   ///< seconds: the least and the most
    Vec3 area;         ///< half the size of the ball they begin in
    Vec3 direction{0, 1, 0};
    float spread = 0; ///< how many degrees they stray from that
    Vec2 speed{1, 1};
    Vec3 pull;                              ///< what is added to their velocity each second
    float drag = 0;                         ///< share of the velocity that is lost each second
    float stray = 0;                        ///< how strongly they are pushed about
    Vec2 size{1, 1};                        ///< the height of a sprite; how large a shape is, 1 as it was drawn
    std::vector<float> sizes{1}, alphas{1}; ///< over their life
    std::vector<PaletteColor> colors;       ///< over their life; none: as the shape or sprite is
    Vec2 spin;                              ///< degrees a second; with any they begin turned anyhow
    float glow = 0;                         ///< of a shape as in Material, of a sprite as in Billboard
    float nearest = 0;                      ///< shapes that come nearer to the camera fade away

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
    template <class Step> void each(Step step);
    void begin();
    void advance(float delta);
    void fly(float delta);
    void emit(float age);

    std::vector<Particle> particles_;
    Random random_; ///< its own, so that no picture changes what the game draws from its dice
    bool playing_ = true;
    bool begins_ = false;     ///< with the next frame: what was just shown may still be put elsewhere
    float age_ = 0, due_ = 0; ///< of the round; of the next particle
};

} // namespace engine
