/*
 * Draws without vertex buffers; the shader makes three corners from gl_VertexID.
 */
#include "engine/render/FullScreen.h"

#include <GLES3/gl3.h>

namespace engine {

void drawFullScreen() {
    glBindVertexArray(0);
    glDrawArrays(GL_TRIANGLES, 0, 3);
}

} // namespace engine
