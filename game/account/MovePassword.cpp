/*
 * Cleans and judges what is typed as a move password. The screens call Read first, which also
 * writes the text without spaces back into the field, and give its result to Problem.
 */
#include "game/account/MovePassword.h"

#include "engine/text/Characters.h"
#include "engine/ui/TextField.h"

#include <algorithm>

std::string MovePassword::Read(engine::TextField& field) {
    std::string text = field.text();
    std::erase(text, ' ');
    field.setText(text);
    return text;
}

static bool isPlain(char c) { return (c >= '0' && c <= '9') || (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z'); }

std::string MovePassword::Problem(const std::string& password) {
    if (password.empty()) return "";
    // Counted in UTF-16 units, while the check below goes byte by byte: a letter like é has a
    // length of 1, but its UTF-8 bytes are not plain.
    size_t length = engine::utf16Length(password);
    if (length < 4 || length > 12) return "local_system_movecode_password_input_warning";
    return std::ranges::all_of(password, isPlain) ? "" : "local_system_movecode_password_input_warning2";
}
