#pragma once

#include "engine/render/Picture.h"

namespace engine {

/// A square that cameras read as the text. Throws an Error when the text is too long.
Picture qrCode(const std::string& text, int size);

} // namespace engine
