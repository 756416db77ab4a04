#pragma once

#include "engine/render/Picture.h"

#include <span>
#include <string>

/// What the game shows now, as players see it who read other languages. Tells the log what is wrong with any of them.
engine::Picture contactSheet(std::span<const std::string> missingTexts);

/// Texts that a change of the language to Thai leaves as they are, a line for each; "" when there is none.
std::string textsLeftInEnglish();
