/*
 * Turns PNG and WebP bytes into RGBA pixels and back, and resizes them. Both formats begin with
 * the top row while a Picture begins with the bottom one, so decoding and encoding flip the rows,
 * by a negative stride or the WebP decoder's flip option. Loading reads the whole file first, then
 * chooses the decoder by its first bytes; saving chooses by the name's ending. Failures of files
 * and codecs come out as an Error.
 */
#include "engine/render/Picture.h"

#include "engine/fields/Error.h"
#include "engine/fields/Text.h"

#include <filesystem>
#include <fstream>
#include <png.h>
#include <sstream>
#include <webp/decode.h>
#include <webp/encode.h>

namespace engine {

static const uint8_t* bytesOf(std::string_view file) { return reinterpret_cast<const uint8_t*>(file.data()); }

// The sides become size_t before they are multiplied, as 40000 x 40000 x 4 would overflow an int.
// The vector fills itself with zeros, which is transparent black.
Picture::Picture(int width, int height)
    : width_(width)
    , height_(height)
    , pixels_(size_t(width) * size_t(height) * 4) {}

static Picture decodePng(std::string_view file) {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    png_image_begin_read_from_memory(&image, file.data(), file.size());
    image.format = PNG_FORMAT_RGBA;
    Picture picture(int(image.width), int(image.height));
    if (!image.warning_or_error) // a negative stride writes the rows from the bottom up
        png_image_finish_read(&image, nullptr, picture.row(0), -picture.width() * 4, nullptr);
    png_image_free(&image);
    if (image.warning_or_error & PNG_IMAGE_ERROR) throw Error(std::string("broken PNG: ") + image.message);
    return picture;
}

static Picture decodeWebp(std::string_view file) {
    int width = 0, height = 0;
    if (!WebPGetInfo(bytesOf(file), file.size(), &width, &height)) throw Error("neither a PNG nor a WebP picture");
    Picture picture(width, height);
    // Initialising clears the config, so the options have to be set after it. With external memory
    // WebP writes straight into the picture's rows, and needs their stride and total size in
    // bytes: 8 and 24 for 2 x 3 pixels.
    WebPDecoderConfig config;
    WebPInitDecoderConfig(&config);
    config.options.flip = config.options.use_threads = config.output.is_external_memory = true;
    config.output.colorspace = MODE_RGBA;
    config.output.u.RGBA = {picture.row(0), width * 4, size_t(width) * size_t(height) * 4};
    if (WebPDecode(bytesOf(file), file.size(), &config) != VP8_STATUS_OK) throw Error("broken WebP");
    return picture;
}

Picture Picture::decode(std::string_view file) {
    // What lacks the PNG signature goes to the WebP decoder, whose look at the header turns away
    // what is neither.
    return file.starts_with("\x89PNG") ? decodePng(file) : decodeWebp(file);
}

static std::string readFile(const std::string& file) {
    std::ifstream stream(file, std::ios::binary);
    std::ostringstream bytes;
    // Streaming a buffer that yields no bytes sets the fail bit, so an empty file throws here too.
    if (!stream || !(bytes << stream.rdbuf())) throw Error("can't read " + file);
    return std::move(bytes).str();
}

Picture Picture::load(const std::string& file) {
    std::string bytes = readFile(file);
    try {
        return decode(bytes);
    } catch (const Error& error) {
        throw Error(file + ": " + error.what());
    }
}

// A WebP tells its size in its header. For other files load reads the file again and decodes it,
// so a broken one throws as it does there.
std::pair<int, int> Picture::sizeOf(const std::string& file) {
    std::string bytes = readFile(file);
    int width = 0, height = 0;
    if (WebPGetInfo(bytesOf(bytes), bytes.size(), &width, &height)) return {width, height};
    Picture picture = load(file); // few are PNGs, and small
    return {picture.width(), picture.height()};
}

std::string Picture::encodePng() const {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = png_uint_32(width_), image.height = png_uint_32(height_);
    image.format = PNG_FORMAT_RGBA;
    image.flags = PNG_IMAGE_FLAG_FAST; // a player waits for it
    // An upper bound for the file, so that one buffer is enough; writing sets size to what was
    // used, and the rest is cut off.
    png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(image);
    std::string file(size, '\0');
    if (!png_image_write_to_memory(&image, file.data(), &size, false, row(0), -width_ * 4, nullptr))
        throw Error(std::string("no PNG can be made: ") + image.message);
    file.resize(size);
    return file;
}

std::string Picture::encodeWebp(float quality) const {
    uint8_t* bytes = nullptr;
    // WebP wants the address of the row it reads first, the top one, and steps back through memory
    // from there. libpng instead takes the start of the buffer together with a negative stride.
    const uint8_t* top = row(height_ - 1);
    size_t size = quality >= 100 ? WebPEncodeLosslessRGBA(top, width_, height_, -width_ * 4, &bytes)
                                 : WebPEncodeRGBA(top, width_, height_, -width_ * 4, quality, &bytes);
    // The buffer is WebP's, so it is copied and freed before the throw, which would otherwise leak
    // it. A size of 0 is how WebP reports failure.
    std::string file(reinterpret_cast<char*>(bytes), size);
    WebPFree(bytes);
    if (!size) throw Error("no WebP can be made");
    return file;
}

void Picture::save(const std::string& file) const {
    std::string bytes =
        lowerCase(std::filesystem::path(file).extension().string()) == ".webp" ? encodeWebp() : encodePng();
    std::ofstream stream(file, std::ios::binary);
    if (!stream.write(bytes.data(), std::streamsize(bytes.size()))) throw Error("can't write " + file);
}

// The rows are not flipped here, as the order makes no difference to scaling. The destructor of
// the local struct frees WebP's memory also when an Error is thrown.
Picture Picture::scaled(int width, int height) const {
    struct Scaler : WebPPicture {
        Scaler() { WebPPictureInit(this); }
        ~Scaler() { WebPPictureFree(this); }
    } scaler;
    // Keeps the pixels as ARGB words, which the loop below reads, instead of WebP's usual YUV
    // planes.
    scaler.use_argb = true;
    scaler.width = width_, scaler.height = height_;
    if (!WebPPictureImportRGBA(&scaler, row(0), width_ * 4) || !WebPPictureRescale(&scaler, width, height))
        throw Error("a picture can't be made " + toText(int64_t(width)) + " x " + toText(int64_t(height)));
    Picture result(width, height);
    for (int y = 0; y < height; y++) {
        const uint32_t* from = scaler.argb + y * scaler.argb_stride;
        uint8_t* to = result.row(y);
        // Takes each ARGB word apart as red, green, blue, alpha: 0x80FF4020 becomes FF, 40, 20,
        // 80.
        for (int x = 0; x < width; x++, from++)
            for (int shift : {16, 8, 0, 24}) *to++ = uint8_t(*from >> shift);
    }
    return result;
}

Color Picture::at(int x, int y) const {
    const uint8_t* p = row(y) + x * 4;
    return {float(p[0]) / 255, float(p[1]) / 255, float(p[2]) / 255, float(p[3]) / 255};
}

// Clamps, then rounds to the nearest step: 0.5 is 127.5 and is stored as 128, which at() gives
// back as about 0.502. Both need x and y within the picture.
void Picture::set(int x, int y, Color color) {
    uint8_t* p = row(y) + x * 4;
    for (float part : {color.r, color.g, color.b, color.a}) *p++ = uint8_t(std::lround(clamp01(part) * 255));
}

} // namespace engine
