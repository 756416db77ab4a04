/*
 * Draws the QR code of a text as black blocks of whole pixels, centred on white.
 */
#include "engine/render/QrCode.h"

#include "engine/fields/Error.h"

#include <memory>
#include <qrencode.h>

namespace engine {

Picture qrCode(const std::string& text, int size) {
    std::unique_ptr<QRcode, decltype(&QRcode_free)> code(QRcode_encodeString8bit(text.c_str(), 0, QR_ECLEVEL_M),
                                                         QRcode_free);
    if (!code || code->width > size) throw Error("no QR code of this size can hold the text");
    Picture picture(size, size);
    // A code 21 wide in 100 pixels gets dots of 4 and a border of 8.
    int dot = size / code->width, border = (size - dot * code->width) / 2;
    for (int y = 0; y < size; y++) {
        for (int x = 0; x < size; x++) {
            // The code's rows start at the top, the picture's at the bottom. Division rounds
            // towards zero, so pixels just outside also give column 0; hence the tests against the
            // border.
            int column = (x - border) / dot, row = code->width - 1 - (y - border) / dot;
            bool inside = x >= border && y >= border && column < code->width && row >= 0;
            bool dark = inside && code->data[row * code->width + column] & 1;
            picture.set(x, y, dark ? Color{0, 0, 0, 1} : Color{1, 1, 1, 1});
        }
    }
    return picture;
}

} // namespace engine
