/*
 * Builds, multiplies, applies and inverts 4x4 matrices. They are stored column by column, entry
 * m[column * 4 + row], with the shift of a pose in m[12] to m[14]. Both projections map what is
 * visible to the range -1 to 1 on each axis, with depth growing along +z.
 */
#include "engine/math/Mat4.h"

namespace engine {

Mat4 Mat4::pose(Vec3 position, Quat q, Vec3 scale) {
    // The columns are the scaled axes after turning, so a point is scaled first, then turned, then
    // moved.
    Vec3 x = q * Vec3{scale.x, 0, 0}, y = q * Vec3{0, scale.y, 0}, z = q * Vec3{0, 0, scale.z};
    return {{x.x, x.y, x.z, 0, y.x, y.y, y.z, 0, z.x, z.y, z.z, 0, position.x, position.y, position.z, 1}};
}

Mat4 Mat4::perspective(float verticalFov, float aspect, float near, float far) {
    float f = 1 / std::tan(verticalFov * degrees / 2), depth = far - near;
    // The 1 in m[11] copies z into w, by which project() divides. With near 1 and far 3, z = 1
    // gives (2 * 1 - 3) / 1 = -1 and z = 3 gives (2 * 3 - 3) / 3 = 1.
    return {{f / aspect, 0, 0, 0, 0, f, 0, 0, 0, 0, (far + near) / depth, 1, 0, 0, -2 * far * near / depth, 0}};
}

Mat4 Mat4::orthographic(float left, float right, float bottom, float top, float near, float far) {
    float w = right - left, h = top - bottom, d = far - near;
    // With left 0 and right 10, x is scaled by 0.2 and shifted by -1, so 0 lands on -1 and 10 on
    // 1.
    return {{2 / w, 0, 0, 0, 0, 2 / h, 0, 0, 0, 0, 2 / d, 0, -(right + left) / w, -(top + bottom) / h,
             -(far + near) / d, 1}};
}

// The product applies o first and this matrix after it.
Mat4 Mat4::operator*(const Mat4& o) const {
    Mat4 result;
    for (int column = 0; column < 4; column++)
        for (int row = 0; row < 4; row++) {
            const float* c = o.m + column * 4;
            result.m[column * 4 + row] = m[row] * c[0] + m[row + 4] * c[1] + m[row + 8] * c[2] + m[row + 12] * c[3];
        }
    return result;
}

Vec4 Mat4::project(Vec3 p) const {
    float w = m[3] * p.x + m[7] * p.y + m[11] * p.z + m[15];
    Vec3 v = point(p);
    // The last part is the w before the division. A w of 0 leaves the point undivided, and the 0
    // tells the caller so.
    return w != 0 ? Vec4{v.x / w, v.y / w, v.z / w, w} : Vec4{v.x, v.y, v.z, 0};
}

Mat4 Mat4::inverse() const {
    // Cofactors by 2x2 blocks; a flat matrix (scale 0) gives zeros, never infinities.
    const float* a = m;
    // b00 to b05 come from the first two columns, b06 to b11 from the last two; the determinant
    // and all cofactors share them.
    float b00 = a[0] * a[5] - a[1] * a[4], b01 = a[0] * a[6] - a[2] * a[4], b02 = a[0] * a[7] - a[3] * a[4];
    float b03 = a[1] * a[6] - a[2] * a[5], b04 = a[1] * a[7] - a[3] * a[5], b05 = a[2] * a[7] - a[3] * a[6];
    float b06 = a[8] * a[13] - a[9] * a[12], b07 = a[8] * a[14] - a[10] * a[12], b08 = a[8] * a[15] - a[11] * a[12];
    float b09 = a[9] * a[14] - a[10] * a[13], b10 = a[9] * a[15] - a[11] * a[13], b11 = a[10] * a[15] - a[11] * a[14];
    float determinant = b00 * b11 - b01 * b10 + b02 * b09 + b03 * b08 - b04 * b07 + b05 * b06;
    // For a plain scale of 2, b00 is 4 and b11 is 2, so the determinant is 8 and the first entry 2
    // * 2 / 8 = 0.5.
    float k = determinant != 0 ? 1 / determinant : 0;
    return {{(a[5] * b11 - a[6] * b10 + a[7] * b09) * k, (a[2] * b10 - a[1] * b11 - a[3] * b09) * k,
             (a[13] * b05 - a[14] * b04 + a[15] * b03) * k, (a[10] * b04 - a[9] * b05 - a[11] * b03) * k,
             (a[6] * b08 - a[4] * b11 - a[7] * b07) * k, (a[0] * b11 - a[2] * b08 + a[3] * b07) * k,
             (a[14] * b02 - a[12] * b05 - a[15] * b01) * k, (a[8] * b05 - a[10] * b02 + a[11] * b01) * k,
             (a[4] * b10 - a[5] * b08 + a[7] * b06) * k, (a[1] * b08 - a[0] * b10 - a[3] * b06) * k,
             (a[12] * b04 - a[13] * b02 + a[15] * b00) * k, (a[9] * b02 - a[8] * b04 - a[11] * b00) * k,
             (a[5] * b07 - a[4] * b09 - a[6] * b06) * k, (a[0] * b09 - a[1] * b07 + a[2] * b06) * k,
             (a[13] * b01 - a[12] * b03 - a[14] * b00) * k, (a[8] * b03 - a[9] * b01 + a[10] * b00) * k}};
}

} // namespace engine
