#pragma once

#include "engine/render/QrCode.h"
#include "engine/render/Texture.h"

/// Codes that a phone's camera reads.
struct QRGenerator {
    static std::shared_ptr<const engine::Texture> generateQR(const std::string& text) {
        return std::make_shared<engine::Texture>(engine::qrCode(text, 256));
    }
};
