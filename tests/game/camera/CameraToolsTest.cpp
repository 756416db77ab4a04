/*
 * Checks three helpers around the camera: props that move aside when it comes near or zooms in, a
 * place that collects views into columns, and the list of stored photos. The first two drive the
 * camera through OnlyShow, which puts it at an exact pose; the last needs no world and works on
 * files in the test folder.
 */
#include "engine/device/Folders.h"
#include "game/camera/MoveByCameraDistance.h"
#include "game/camera/PictureData.h"
#include "tests/game/camera/CameraTest.h"

using CameraToolsTest = CameraTest;

TEST_F(CameraToolsTest, PropsStepAsideAndComeBack) {
    auto prop = [&](float x) -> const Transform& {
        return testTemplate("prop-at" + std::to_string(int(x)),
                            "<object position='" + std::to_string(x) + " 0 0'>" +
                                "<MoveByCameraDistance moveChecker='20' zoomMoveMax='3' moveSpeed='4'/></object>")
            ->make()
            .transform();
    };
    const Transform &left = prop(-2), &ahead = prop(0), &right = prop(2);
    auto look = [&](float z, float fov) {
        cameras.ChangeCamera(CameraStateType::OnlyShow, {{0, 0, z}, {}, fov});
        frame(240);
    };
    look(-40, 30);
    EXPECT_EQ(right.position().x, 2);
    // The props stay on their line and move along x alone: 12 to the side and 16 ahead make a
    // distance of 20, as 144 + 256 = 400. The prop straight ahead has no side to go to and stays.
    look(-16, 30);
    EXPECT_NEAR(right.position().x, 12, 0.01f) << "until it is 20 away";
    EXPECT_NEAR(left.position().x, -12, 0.01f);
    EXPECT_EQ(ahead.position().x, 0);
    look(-40, 26);
    EXPECT_NEAR(right.position().x, 2, 0.01f);
    look(-40, 22);
    EXPECT_NEAR(right.position().x, 5.1f, 0.11f) << "a zoom drives it 3 at most";
}

TEST_F(CameraToolsTest, APlaceKeepsTheViewsOfItsMaker) {
    PlaceCameraData& place = Object::make("place", &world).add<PlaceCameraData>();
    // Two of the views share x = 3, so they make one column with two points, and x = 8 makes the
    // other. At z = 2.5, three quarters of the way from z = -5 to z = 5, the height is 20 - 0.75 *
    // 10 = 12.5.
    for (Vec3 view : {Vec3{3, 10, 5}, {8, 50, 0}, {3, 20, -5}}) {
        cameras.ChangeCamera(CameraStateType::OnlyShow, {view, {}, 30});
        place.AddColumnInfo();
    }
    ASSERT_EQ(place.paramInfoList.size(), 2);
    EXPECT_FLOAT_EQ(place.paramInfoList[0].GetParam(2.5f).y, 12.5f);
}

TEST(PictureDataTest, ListsThePhotosAndNothingElse) {
    keepFilesIn(testFolder());
    EXPECT_FALSE(PictureData::GetPicture());
    // The jpg is not counted, and b.png is the one picked although a.png is made after it.
    for (const char* name : {"b.png", "c.jpg", "a.png"}) std::ofstream(PictureData::GetPicturePath() / name);
    EXPECT_EQ(PictureData::GetPictures().size(), 2);
    EXPECT_EQ(PictureData::GetPicture()->filename(), "b.png");
    std::filesystem::remove_all(PictureData::GetPicturePath());
}
