#pragma once

#include "engine/object/Object.h"

#include <functional>

namespace engine {

/// Keeps the text on its object in the language of the player.
class Label : public Component {
public:
    FIELDS(Label, key_)

    const std::string& key() const { return key_; }
    void setKey(std::string key);

    using Meanings = std::function<std::string(const std::string& key)>;
    /// Another language: says what each key means from now on, and all labels change. Without it keys show themselves.
    static void setLanguage(Meanings meanings);

protected:
    void onCreate() override { refresh(); }

private:
    void refresh();

    std::string key_;
};

} // namespace engine
