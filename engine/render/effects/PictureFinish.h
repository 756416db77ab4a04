#pragma once

#include "engine/render/RenderTarget.h"
#include "engine/render/Shader.h"

#include <map>
#include <tuple>

namespace engine {

struct PictureLook;

/// Makes the picture that a player sees out of the one that a camera drew: with smooth edges and all effects, in one
/// pass over its pixels. What spreads light or blurs is made from small copies before.
class PictureFinish {
public:
    struct Source {
        int width, height; ///< of the picture that the camera draws
        float near, far;   ///< ends of the camera
        Vec2 fog;          ///< how far away it begins and hides all; beyond `far` where there is none
        bool smooth;       ///< its edges
        bool over;         ///< shows through where it is transparent
    };

    /// Where the camera draws, and the outlined things once more.
    const RenderTarget& world(const Source& source) { return target(World, source.width, source.height); }
    const RenderTarget& outlined(const Source& source) { return target(Outlined, source.width, source.height); }

    /// Draws into `into`, or the window when that is none.
    void draw(const Source& source, const PictureLook& look, const RenderTarget* into);
    /// Gives back the targets that were not used since the last call.
    void endFrame();

private:
    enum Use { World, Outlined, Glow = 10, Soft = 20 }; ///< the last two and how often they were halved
    struct Target {
        Target(int width, int height, RenderTarget::Holds holds)
            : target(width, height, holds) {}
        RenderTarget target;
        bool used = true;
    };
    const RenderTarget& target(int use, int width, int height);
    const Shader& shader(unsigned parts);
    void pass(const RenderTarget& from, const RenderTarget& to, unsigned parts, Vec2 reach, const Source& source,
              const PictureLook& look);
    const Texture& soften(Use use, unsigned part, const Source& source, const PictureLook& look, float radius);
    const Texture& spreadDiscs(const Source& source, const PictureLook& look, float radius);

    std::map<std::tuple<int, int, int>, Target> targets_;
    std::map<unsigned, Shader> shaders_;
};

} // namespace engine
