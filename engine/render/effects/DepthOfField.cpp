/*
 * Turns the settings of a lens into the strength of blur and, if wanted, the points for its discs.
 */
#include "engine/render/effects/DepthOfField.h"

#include "engine/render/effects/PictureLook.h"

namespace engine {

COMPONENT(DepthOfField)

void DepthOfField::addTo(PictureLook& look) const {
    float length = focalLength / 1000; // in metres, as the distance
    look.focusDistance = focusDistance;
    // For 50 mm, aperture 2 and 10 m: 25 * 0.05 / 9.95, about 0.126. The lower bound avoids
    // dividing by zero or less.
    look.focus = focalLength / aperture * length / std::max(focusDistance - length, 0.001f);
    if (showsBlades) look.discs = kernel();
}

/// Three rings of points, which the straight edges of the blades draw towards the middle.
std::vector<Vec4> DepthOfField::kernel() const {
    // Gets 7 + 14 + 21 = 42 points, the size of the shader's `kernel`.
    std::vector<Vec4> points;
    const float corner = 2 * pi / bladeCount;
    for (int ring = 1; ring <= 3; ring++)
        for (int i = 0; i < 7 * ring; i++) {
            float angle = 2 * pi * float(i) / float(7 * ring);
            float fromCorner = angle - corner * std::floor(angle / corner + 0.5f);
            // With five blades the factor runs from 0.81 to 1; curvature 1 makes it 1 everywhere,
            // a circle.
            float edge = std::pow(std::cos(corner / 2) / std::cos(fromCorner), 1 - bladeCurvature);
            float radius = (float(ring) + 1 / 7.f) / (3 + 1 / 7.f) * edge, turned = angle - bladeRotation * degrees;
            points.push_back({radius * std::cos(turned), radius * std::sin(turned), 0, 0});
        }
    return points;
}

} // namespace engine
