/*
 * Checks that text can be read on the panels it is used with, by loading the named styles and
 * comparing the contrast of their colours with a lower limit.
 */
#include "engine/ui/Styles.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

/// From 1, where two colours can't be told apart, to 21, which is black on white.
float contrast(Color one, Color other) {
    // The colour is made linear before its channels are weighted. The weights add up to 1, so
    // white gives 1.05 and black 0.05, and 1.05 / 0.05 is the 21 named above.
    auto light = [](Color color) {
        Color seen = color.linear();
        return 0.2126f * seen.r + 0.7152f * seen.g + 0.0722f * seen.b + 0.05f;
    };
    return std::max(light(one), light(other)) / std::min(light(one), light(other));
}

} // namespace

TEST(StylesTest, LettersStandOutFromWhatTheyStandOn) {
    // Within a row, each text style is checked on each panel style, so a new style belongs in the
    // row of what it is drawn with.
    const std::pair<std::vector<const char*>, std::vector<const char*>> together[] = {
        {{"body", "heading", "name", "quest", "amount", "menu", "note", "amount-note", "warning", "increase"},
         {"window", "row", "picture", "pill", "card", "menu"}},
        {{"item-name", "item-gain", "slot"}, {"slot", "slot-worn"}},
        {{"button", "big-button", "price", "price-note"}, {"button", "button-ruby", "button-loss"}},
        {{"button-off", "big-button-off"}, {"button-off"}},
        {{"button-quiet", "big-button-quiet"}, {"button-quiet"}},
        {{"tab"}, {"tab"}},
        {{"tab-on"}, {"tab-on"}},
        {{"title"}, {"title"}},
        {{"hash-tag"}, {"hash-tag"}},
        {{"field", "hint"}, {"field"}},
        {{"tag", "tip"}, {"tag"}},
        {{"news"}, {"news", "news-blue"}},
    };
    for (auto& [texts, panels] : together) {
        for (const char* text : texts) {
            for (const char* panel : panels) {
                auto letters = TextStyle::load(text);
                auto ground = PanelStyle::load(panel);
                const bool isRimmed = letters->outline.width > 0, isLarge = letters->bold && letters->size >= 22;
                // Letters with an outline are measured against the outline, which is what touches
                // them. Others are measured against the middle of the panel's gradient, not its
                // ends.
                const Color behind =
                    isRimmed ? letters->outline.color : lerp(ground->fill.top, ground->fill.bottom, 0.5f);
                EXPECT_GE(contrast(letters->color, behind), isLarge ? 3 : 4.5f) << text << " on " << panel;
            }
        }
    }
}
