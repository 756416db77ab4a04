/*
 * Draws into tiny targets with shaders, vertex streams and textures, and reads the pixels back to
 * compare them. The tests on the Gpu fixture need the OpenGL context of the test window; the one
 * for picture files does without. Textures also get checked for their life on the driver: id() or
 * use by a shader brings them there, forgetting drops them, and the next use has to load them
 * again.
 */
#include "engine/fields/Error.h"
#include "engine/render/FullScreen.h"
#include "engine/render/RenderTarget.h"
#include "engine/render/Shader.h"
#include "engine/render/VertexStream.h"
#include "engine/time/Clocks.h"
#include "tests/engine/TestWindow.h"

#include <GLES3/gl3.h>
#include <gtest/gtest.h>

using namespace engine;

class Gpu : public testing::Test {
protected:
    // OpenGL calls need a current context, so the window must be there before the body of a test
    // begins.
    Gpu() { testWindow(); }
};

TEST(Picture, KeepsPixelsInFiles) {
    Picture picture(3, 2);
    picture.set(0, 0, {1, 0, 0, 1});
    // An alpha of 0.2 is 51 of 255, so eight bits hold it without loss and the comparison below
    // can be exact.
    picture.set(2, 1, {0, 0, 1, 0.2f});
    for (const std::string& file : {picture.encodePng(), picture.encodeWebp(100)}) {
        Picture read = Picture::decode(file);
        ASSERT_EQ(read.width(), 3);
        EXPECT_EQ(read.at(0, 0), picture.at(0, 0));
        EXPECT_EQ(read.at(2, 1), picture.at(2, 1));
        // Half a file must throw and not give a picture with its lower part missing.
        EXPECT_THROW(Picture::decode(file.substr(0, file.size() / 2)), Error);
    }
    EXPECT_THROW(Picture::decode("no picture"), Error);
}

TEST_F(Gpu, DrawsATextureWhereItBelongs) {
    Shader shader("copy", R"(
        layout(location = 0) in vec2 place;
        layout(location = 1) in vec4 color;
        out vec2 uv;
        out vec4 tint;
        void main() { uv = place * 0.5 + 0.5; tint = color; gl_Position = vec4(place, 0, 1); })",
                  R"(
        in vec2 uv;
        in vec4 tint;
        uniform sampler2D picture, other;
        out vec4 color;
        void main() { color = texture(picture, uv) * tint + texture(other, uv); })");
    struct Corner {
        Vec2 place;
        uint8_t color[4] = {255, 255, 255, 255};
    };
    const Corner corners[] = {{{-1, -1}}, {{1, -1}}, {{1, 1}}, {{-1, 1}}};
    // Two triangles that share the diagonal from corner 0 to 2.
    const uint32_t order[] = {0, 1, 2, 0, 2, 3};
    // One inner list means one buffer with place and colour side by side, as in Corner. The order
    // and sizes must match that struct and the locations in the shader.
    VertexStream stream({{VertexStream::Value::Float2, VertexStream::Value::Bytes4}});
    stream.set(order, corners);

    Texture texture(4, 4, Texture::Format::RGBA8, Texture::Filter::Nearest), black(1, 1);
    const uint8_t red[] = {255, 0, 0, 255};
    // Rows count from the bottom. Drawn at twice the size, this pixel covers columns 6 and 7 of
    // rows 0 and 1.
    texture.update(3, 0, 1, 1, red); // lower right

    RenderTarget target(8, 8);
    target.bind();
    shader.use();
    shader.set("picture", texture);
    shader.set("other", black);
    stream.draw(0, 6);
    Picture seen = target.read();
    EXPECT_EQ(seen.at(7, 0), (Color{1, 0, 0, 1}));
    EXPECT_EQ(seen.at(0, 0), transparent);
    EXPECT_EQ(seen.at(7, 7), transparent);

    const Color blue{0, 0, 1, 1};
    Picture photo(1, 1);
    photo.set(0, 0, blue);
    const Texture lasting(photo);
    // Brings the texture to the driver, or there would be nothing to forget.
    lasting.id();
    // With a negative age, even what was used just now counts as unused.
    Texture::forgetUnused(-1);
    ASSERT_TRUE(lasting.forgotten());
    target.bind();
    shader.set("picture", black);
    // Setting a forgotten texture has to load its picture again, which the blue pixel below
    // proves.
    shader.set("other", lasting);
    stream.draw(0, 6);
    EXPECT_EQ(target.read().at(7, 7), blue);
}

TEST_F(Gpu, DrawsTheListsThatWereSetLast) {
    const Shader shader("plain", R"(
        layout(location = 0) in vec2 place;
        layout(location = 1) in vec4 color;
        out vec4 tint;
        void main() { tint = color; gl_Position = vec4(place, 0, 1); })",
                        "in vec4 tint; out vec4 color; void main() { color = tint; }");
    // Two inner lists here: places and colours lie in buffers of their own and can change
    // separately.
    VertexStream stream({{VertexStream::Value::Float2}, {VertexStream::Value::Bytes4}});
    RenderTarget target(2, 1);
    // The target is two pixels wide, so each square covers exactly one of them.
    const std::vector<Vec2> left{{-1, -1}, {0, -1}, {0, 1}, {-1, 1}}, right{{0, -1}, {1, -1}, {1, 1}, {0, 1}};
    const std::vector<uint32_t> square{0, 1, 2, 0, 2, 3};
    const Color red{1, 0, 0, 1}, blue{0, 0, 1, 1};
    auto seen = [&](const std::vector<uint32_t>& indices, const std::vector<Vec2>& places, Color color) {
        // The cases below change one list at a time; a stream that held on to an old one would
        // show the wrong pixel or colour.
        stream.set(indices, places, std::vector(4, color.ink()));
        target.bind();
        glClearColor(0, 0, 0, 0);
        glClear(GL_COLOR_BUFFER_BIT);
        shader.use();
        stream.draw(0, indices.size());
        const Picture picture = target.read();
        return std::pair(picture.at(0, 0), picture.at(1, 0));
    };
    EXPECT_EQ(seen(square, left, red), std::pair(red, transparent));
    EXPECT_EQ(seen(square, right, red), std::pair(transparent, red)) << "only the places are others";
    EXPECT_EQ(seen(square, right, blue), std::pair(transparent, blue)) << "only the colours are others";
    EXPECT_EQ(seen({}, left, red), std::pair(transparent, transparent));
    EXPECT_EQ(seen(square, left, red), std::pair(red, transparent)) << "after nothing at all";
}

TEST_F(Gpu, PixelsOfADrawnTextureAreTheMeanOfFour) {
    auto drawn = std::make_shared<RenderTarget>(4, 4);
    auto fill = [](Color color) {
        glClearColor(color.r, color.g, color.b, color.a);
        glClear(GL_COLOR_BUFFER_BIT);
    };
    drawn->bind();
    fill({1, 0, 0, 1});
    glEnable(GL_SCISSOR_TEST);
    // glClear heeds the scissor: only column 3 of rows 2 and 3 turns blue. That is half of the
    // upper right block of four, so its mean is half red and half blue.
    glScissor(3, 2, 1, 2);
    fill({0, 0, 1, 1});
    glDisable(GL_SCISSOR_TEST);
    const Texture half(2, 2, [&] { return drawn; });

    const Shader shader("copy", fullScreenSource, R"(
        in vec2 at;
        uniform sampler2D picture;
        out vec4 color;
        void main() { color = texture(picture, at); })");
    const RenderTarget target(2, 2);
    half.id(); // which draws elsewhere
    // Has to come after id(), which binds another target while it draws.
    target.bind();
    shader.use();
    shader.set("picture", half);
    drawFullScreen();
    const Picture seen = target.read();
    EXPECT_NEAR(seen.at(1, 1).r, 0.5f, 0.01f);
    EXPECT_NEAR(seen.at(1, 1).b, 0.5f, 0.01f);
    for (auto [x, y] : {std::pair{0, 0}, {1, 0}, {0, 1}}) EXPECT_EQ(seen.at(x, y), (Color{1, 0, 0, 1}));
}

TEST_F(Gpu, ForgetsPicturesThatNobodyDrawsAndLoadsThemOnceMore) {
    int loads = 0;
    auto load = [&] { return loads++, Picture(4, 4); };
    // The third has no function to load it from.
    Texture closed(4, 4, load), open(4, 4, load), written(4, 4);
    for (const Texture* texture : {&closed, &open, &written}) texture->id();
    // 600 seconds pass. Asking for the id in each frame keeps `open` in use, while `closed` grows
    // old.
    for (int frames = 0; frames < 6000; frames++) clocks().advance(0.1f), open.id(), Texture::endFrame();
    EXPECT_TRUE(closed.forgotten());
    EXPECT_FALSE(open.forgotten());
    EXPECT_FALSE(written.forgotten()) << "nobody could write it once more";
    // One load for each of the two; `open` was not loaded again in between.
    EXPECT_EQ(loads, 2);
    EXPECT_NE(closed.id(), 0u);
    EXPECT_EQ(loads, 3);
}

TEST_F(Gpu, NamesABrokenShader) {
    try {
        // Only the fragment shader is broken. The error must still name the shader, or nobody
        // could tell which one to mend.
        Shader("leaf", "void main() { gl_Position = vec4(0); }", "void main() { nonsense; }");
        FAIL();
    } catch (const Error& error) {
        EXPECT_NE(std::string(error.what()).find("leaf"), std::string::npos);
    }
}
