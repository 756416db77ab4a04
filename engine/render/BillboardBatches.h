#pragma once

#include "engine/math/Color.h"
#include "engine/math/Mat4.h"
#include "engine/render/Shader.h"
#include "engine/render/VertexStream.h"

namespace engine {

class Billboard;
struct Surroundings;

/// Draws pictures that face the camera, from the furthest to the nearest, in few steps.
class BillboardBatches {
public:
    /// One time that a billboard's picture is seen.
    struct Copy {
        Vec3 place;
        float height = 1;
        float turn = 0; ///< degrees
        Color color;
    };
    void add(const Billboard& billboard, const Copy& copy);

    /// Draws all that were added, and forgets them.
    void draw(const Mat4& view, const Mat4& projection, const Surroundings& surroundings, bool fog);

private:
    struct Seen : Copy {
        const Billboard* billboard;
        float away;
    };
    struct Corner {
        Vec3 place;
        Vec2 offset; ///< from there, to the right and up as seen
        Vec2 part;   ///< of the texture
        float dot;   ///< 1: a soft dot, whatever the texture
        uint32_t color;
    };
    struct Step {
        const Texture* texture; ///< none as long as it has only dots
        bool above;
        size_t first, count;
    };
    static Vec2 halfSize(const Seen& seen);
    void makeSteps(float glowing);
    void addCorners(const Seen& seen, float glowing);

    std::vector<Seen> seen_;
    std::vector<Corner> corners_;
    std::vector<uint32_t> indices_;
    std::vector<Step> steps_;
    VertexStream stream_{{{VertexStream::Value::Float3, VertexStream::Value::Float2, VertexStream::Value::Float2,
                           VertexStream::Value::Float, VertexStream::Value::Bytes4}}};
};

} // namespace engine
