/*
 * Counts draws, triangles and uploaded kilobytes by defining some OpenGL functions under their own
 * names, so that the program's calls arrive here first. Each one adds to the shared sums and then
 * passes its arguments on unchanged to the driver's function. takeDriverCalls hands out the sums
 * and sets them back to zero.
 */
#include "tests/benchmarks/DriverCalls.h"

#include <GLES3/gl3.h>
#include <dlfcn.h>
#include <utility>

static DriverCalls sent{};

DriverCalls takeDriverCalls() { return std::exchange(sent, {}); }

// Corners are taken as separate triangles, three to each: 36 make 12.
static void countDraw(int corners) {
    sent.draws++;
    sent.triangles += corners / 3;
}
static void countBytes(double bytes) { sent.kilobytes += bytes / 1024; }

/// The driver's own function of that name, which the one below hides.
template <class Function> static Function* next(const char* name, Function*) {
    // RTLD_NEXT searches only behind this program, or the function would find itself and call
    // itself forever.
    return reinterpret_cast<Function*>(dlsym(RTLD_NEXT, name));
}
// Static, so that the name is looked up at the first call only.
#define NEXT(function) static const auto driver = next(#function, &function)

extern "C" {

void glDrawElements(GLenum mode, GLsizei count, GLenum type, const void* indices) {
    NEXT(glDrawElements);
    countDraw(count);
    driver(mode, count, type, indices);
}

void glDrawArrays(GLenum mode, GLint first, GLsizei count) {
    NEXT(glDrawArrays);
    countDraw(count);
    driver(mode, first, count);
}

void glBufferData(GLenum target, GLsizeiptr size, const void* data, GLenum usage) {
    NEXT(glBufferData);
    // Without data the call only reserves memory, and nothing is sent.
    if (data) countBytes(double(size));
    driver(target, size, data, usage);
}

void glBufferSubData(GLenum target, GLintptr offset, GLsizeiptr size, const void* data) {
    NEXT(glBufferSubData);
    countBytes(double(size));
    driver(target, offset, size, data);
}

void* glMapBufferRange(GLenum target, GLintptr offset, GLsizeiptr length, GLbitfield access) {
    NEXT(glMapBufferRange);
    // The whole mapped range counts, however much of it is written later.
    countBytes(double(length));
    return driver(target, offset, length, access);
}

void glTexSubImage2D(GLenum target, GLint level, GLint x, GLint y, GLsizei width, GLsizei height, GLenum format,
                     GLenum type, const void* pixels) {
    NEXT(glTexSubImage2D);
    // One byte a pixel for GL_RED and four for other formats: 256 x 256 pixels count as 64 or 256
    // kB.
    countBytes(double(width) * height * (format == GL_RED ? 1 : 4));
    driver(target, level, x, y, width, height, format, type, pixels);
}
}
