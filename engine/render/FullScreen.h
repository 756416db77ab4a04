#pragma once

#include <string_view>

namespace engine {

/// The vertex shader of a pass over all pixels. The fragment shader gets `at`, from 0 to 1 each way.
inline constexpr std::string_view fullScreenSource = R"(
out vec2 at;
void main() {
    at = vec2(gl_VertexID == 1 ? 2.0 : 0.0, gl_VertexID == 2 ? 2.0 : 0.0);
    gl_Position = vec4(at * 2.0 - 1.0, 1.0, 1.0);
}
)";

/// Draws one triangle that covers everything, at the far end.
void drawFullScreen();

} // namespace engine
