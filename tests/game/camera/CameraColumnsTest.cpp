/*
 * Checks how a camera's height and tilt are blended from points that stand in columns, first along
 * z within a column and then along x between columns, and that adding and removing a place leaves
 * the rest intact.
 */
#include "game/camera/CameraColumns.h"

#include <gtest/gtest.h>

using engine::Ease;

TEST(CameraColumnsTest, BlendBetweenPointsAndKeepToTheOutermost) {
    CameraColumns columns;
    auto heightAt = [&](float x, float z, Ease ease = Ease::Linear) {
        return columns.UpdateCameraParam({{x, 7, z}, {}, 30}, ease).cameraPos.y;
    };
    EXPECT_EQ(heightAt(0, 0), 7) << "its own, where no column is";
    // Columns and points are given out of order on purpose.
    columns.Add({{10, {{0, 40, {}}}}, {0, {{10, 30, {40, 0, 0}}, {0, 10, {20, 0, 0}}}}});
    struct Case {
        float x, z, height;
    };
    for (const Case& c : std::initializer_list<Case>{
             {0, 2.5f, 15}, {0, 10, 30}, {0, 11, 30}, {-3, 0, 10}, {12, 0, 40}, {5, 0, 25}, {10, 5, 40}})
        EXPECT_FLOAT_EQ(heightAt(c.x, c.z), c.height) << c.x << " " << c.z;
    // Halfway InQuad yields .25, so 10 + 30 * .25 = 17.5.
    EXPECT_FLOAT_EQ(heightAt(5, 0, Ease::InQuad), 17.5f);
    EXPECT_FLOAT_EQ(columns.UpdateCameraParam({{0, 0, 5}, {}, 30}, Ease::Linear).cameraRot.x, 30);

    const CameraColumns::Place neighbour{{0, {{5, 100, {}}, {20, 200, {}}}}}; // takes over from its first point on
    columns.Add(neighbour);
    EXPECT_FLOAT_EQ(heightAt(0, 0), 10);
    EXPECT_FLOAT_EQ(heightAt(0, 5), 100);
    EXPECT_FLOAT_EQ(heightAt(0, 30), 200);
    columns.Remove(neighbour);
    EXPECT_FLOAT_EQ(heightAt(0, 10), 30) << "as before";
}
