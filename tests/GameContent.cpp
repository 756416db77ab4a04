#include "engine/content/Content.h"

/// All tests see the game's own fonts and styles.
static const bool added = [] {
    engine::content().addFolder("content");
    engine::content().addFolder("build/content");
    return true;
}();
